import type {Geolocation, Poi} from '@/api/apiV1/types.gen';
import {openDatabase} from '@/platform/sql';
import {createTables, db, executeSql} from './database';
import {getPoiById} from './getPoiById';
import {deletePackageById, getAllPackages} from './packages';
import {storePackage} from './storePackage';
import {tables} from './tables';
import {storeTestCountry, testCountry} from './testCountry';

const city: Geolocation = {id: 77, type: 'city', name: 'Vianden', location: {lat: 49.9, lon: 6.2}};
const summer = {startDate: '1970-04-01', endDate: '1970-09-30', currency: 'EUR'};
const site: Poi = {
  id: 1000,
  sitecode: 5000,
  name: 'Under the castle',
  type: 'camperplace',
  location: {lat: 49.93, lon: 6.21},
  filters: {poiType: 'camperplace', properties: ['amenity.water']},
  prices: [{...summer, perNightPrice: 18, totalPrice: 20}],
};
const store = (pois: Poi[]) => storeTestCountry(pois, [city]);

const countRows = async () => {
  const counts = Object.keys(tables).map((name) => `(SELECT COUNT(*) FROM ${name}) AS ${name}`);
  const [row] = await executeSql<Record<string, number>>(`SELECT ${counts.join()}`);
  return row;
};
const nothing = {Packages: 0, Geolocations: 0, Pois: 0, Suggestions: 0, Prices: 0};
const stored = {Packages: 1, Geolocations: 1, Pois: 1, Suggestions: 2, Prices: 1};

const logged = {warn: jest.fn(), error: jest.fn()};
beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  for (const level of ['warn', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation(logged[level].mockReset());
  }
  await executeSql('DELETE FROM Packages');
});

it('replaces the older version of a country with all its records', async () => {
  await store([site, {...site, id: 1001}]);
  await store([site]);
  expect(await countRows()).toEqual(stored);
  expect(await getAllPackages()).toEqual([testCountry]);
  expect(await getPoiById('poi-1000')).toMatchObject({name: 'Under the castle'});
});

it('skips and logs records that cannot be searched, and stores the others', async () => {
  const undated = {...summer, startDate: ''};
  await store([
    {...site, prices: [undated, ...site.prices!]},
    {...site, id: 1001, location: undefined},
  ]);
  expect(await countRows()).toEqual({...stored, Pois: 2});
  expect(logged.warn.mock.calls.flat(2)).toEqual(expect.arrayContaining(['poi-1000', 'poi-1001']));
});

it('stores a country without prices', async () => {
  await store([{...site, prices: undefined}]);
  expect(await countRows()).toEqual({...stored, Prices: 0});
  expect(logged.error).not.toHaveBeenCalled();
});

it('stores nothing of an incomplete country', async () => {
  async function* broken() {
    yield [site];
    throw new Error('Operation cancelled');
  }
  await expect(storePackage(testCountry, {places: [], pois: broken()})).rejects.toThrow(
    'cancelled',
  );
  expect(await countRows()).toEqual(nothing);
});

it('hides a deleted country from the next query, and only logs a failed deletion', async () => {
  await store([site]);
  const run = jest.spyOn(db, 'run').mockRejectedValueOnce(new Error('disk I/O error'));
  expect(deletePackageById(7)).toBe(7);
  expect(await countRows()).toEqual(stored);
  expect(logged.error).toHaveBeenCalledWith('Error deleting package:', new Error('disk I/O error'));
  run.mockRestore();

  deletePackageById(7);
  expect(await countRows()).toEqual(nothing);
  expect(await getPoiById('poi-1000')).toEqual({});
});

it('adds missing columns to the database of an earlier version', async () => {
  const older = openDatabase('older', async (tx) => {
    await createTables(tx);
    await tx.exec('ALTER TABLE Prices DROP COLUMN currency');
    await createTables(tx);
  });
  await expect(older.all('SELECT currency FROM Prices')).resolves.toEqual([]);
});
