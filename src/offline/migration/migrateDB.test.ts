import {legacyCountries} from '@/platform/legacyCountries';
import type {LegacyCountries} from '@/platform/legacyCountries/types';
import {openDatabase} from '@/platform/sql';
import type {Db} from '@/platform/sql/types';
import {executeSql} from '../database';
import {deleteAllPackages, getAllPackages} from '../packages';
import {storeTestCountry, testCountry} from '../testCountry';
import {migrateDB} from './migrateDB';

jest.mock('@/platform/legacyCountries', () => ({legacyCountries: {}}));
const phone = legacyCountries as jest.Mocked<LegacyCountries>;

const site = (id: number, location: object | undefined = {lat: 49.9, lon: 6.2}) =>
  JSON.stringify({id, name: `Site ${id}`, type: 'camperplace', location});

/** The database of an earlier app version. It has more sites than one batch reads. */
const createLegacyDatabase = () =>
  openDatabase('former', async (tx) => {
    await tx.exec(`
      CREATE TABLE packages (id INTEGER PRIMARY KEY, last_updated_date TEXT, name TEXT,
        used_space INTEGER, tiles_dir TEXT, photos_dir TEXT, bounding_box TEXT);
      CREATE TABLE pois (id TEXT PRIMARY KEY, data TEXT, package_id INTEGER);
      CREATE TABLE geolocations (id TEXT PRIMARY KEY, data TEXT, package_id INTEGER);
      CREATE TABLE prices (id INTEGER PRIMARY KEY, date_from TEXT, date_to TEXT, price REAL,
        suggestion_id TEXT);
      INSERT INTO packages VALUES
        (7, '2021-03-27T22:30:00Z', 'Luxembourg', 70, '/old/7', '/old/7', '5,49,6,50,'),
        (8, '2022-06-30T12:00:00Z', 'Norway', 80, '/old/8', '/old/8', '4,57,31,71,');
      INSERT INTO geolocations VALUES
        ('city-1', '{"id":1,"type":"city","name":"Vianden","location":{"lat":49.9,"lon":6.2}}', 7);
      INSERT INTO prices (date_from, date_to, price, suggestion_id) VALUES
        ('1970-04-01', '1970-09-30', 18, 'poi-1'), (NULL, NULL, 20, 'poi-1'),
        ('1970-04-01', '1970-09-30', 18, 'poi-999'), ('1970-04-01', '1970-09-30', 18, 'poi-none')`);
    const sites = Array.from({length: 501}, (_, id) => [`poi-${id}`, site(id), id % 2 ? 7 : 8]);
    const broken = [
      ['poi-997', '{"id":', 7],
      ['poi-998', null, 7],
      ['poi-999', site(999, {}), 7],
      ['poi-orphan', site(1000), 9],
    ];
    await tx.insert('pois', ['id', 'data', 'package_id'], [...sites, ...broken]);
  });

let legacyDatabase: Db | undefined;
beforeEach(async () => {
  for (const level of ['info', 'warn', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation();
  }
  await deleteAllPackages();
  legacyDatabase = createLegacyDatabase();
  Object.assign(phone, {
    exist: () => !!legacyDatabase,
    read: jest.fn((sql: string, params?: []) => legacyDatabase!.all(sql, params)),
    moveFolder: jest.fn(async () => {}),
    remove: jest.fn(async () => void (legacyDatabase = undefined)),
  });
});

const count = async () =>
  Object.fromEntries(
    (
      await executeSql<{package_id: number; found: number; prices: number}>(`
        SELECT package_id, COUNT(DISTINCT Suggestions.id) AS found, COUNT(Prices.id) AS prices
        FROM Suggestions LEFT JOIN Prices ON suggestion_id = Suggestions.id GROUP BY package_id`)
    ).map(({package_id, ...counts}) => [package_id, counts]),
  );

it('imports each country once, with its date, sites and prices', async () => {
  phone.moveFolder.mockRejectedValueOnce(new Error('no room'));
  await Promise.all([migrateDB(), migrateDB()]);
  expect(await getAllPackages()).toEqual([
    {
      id: 7,
      // One calendar day later, but only 23 hours, because summer time began that night.
      lastUpdatedDate: '2021-03-28T21:30:00.000Z',
      name: 'Luxembourg',
      usedSpace: 70,
      tilesDir: '/tiles/7',
      photosDir: '/photos/7',
      boundingBox: '5,49,6,50,',
    },
    expect.objectContaining({id: 8, lastUpdatedDate: '2022-07-01T12:00:00.000Z'}),
  ]);
  expect(await count()).toEqual({7: {found: 251, prices: 1}, 8: {found: 251, prices: 0}});
  expect(phone.moveFolder.mock.calls.flat()).toEqual([
    '/tiles/7',
    '/photos/7',
    '/tiles/8',
    '/photos/8',
  ]);
  expect(phone.remove).toHaveBeenCalledTimes(1);
});

it('retries failed countries, and does not overwrite stored ones', async () => {
  await storeTestCountry([{id: 1, type: 'camperplace', location: {lat: 49, lon: 6}}]);
  phone.read.mockImplementation(async (sql, params) => {
    if (params?.[0] === 8) throw new Error('disk I/O error');
    return legacyDatabase!.all(sql, params);
  });
  await migrateDB();
  expect(await getAllPackages()).toEqual([testCountry]);
  expect(phone.remove).not.toHaveBeenCalled();

  phone.read.mockImplementation((sql, params) => legacyDatabase!.all(sql, params));
  await migrateDB();
  expect(await count()).toMatchObject({7: {found: 1}, 8: {found: 251}});
  expect(phone.remove).toHaveBeenCalled();
});
