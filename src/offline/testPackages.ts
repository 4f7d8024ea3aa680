import type {Poi} from '@/api/apiV1/types.gen';
import {getOfflineCountries} from '@/api/offline';
import type {OfflinePackage} from '@/api/offline/types.gen';
import {set} from '@/core/configRegistry';
import {reducer as configs} from '@/core/configs/configsSlice';
import {
  reducer as network,
  updateNetworkState,
  type ConnectionState,
} from '@/core/network/networkSlice';
import type {RootState} from '@/core/store/draftReducer';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {files} from '@/platform/files';
import {executeSql} from './database';
import {runExclusivelyForPackage} from './download/packageFiles';
import type {createFakeFiles} from './fakeFiles';
import {
  downloadPackage,
  getPackage,
  getPendingPackages,
  initialize,
  reducer as offline,
} from './offlineSlice';
import {offlineWorkflow} from './offlineWorkflow';

// For tests that mock `@/platform/files` with `createFakeFiles()`, and also mock `@/api/offline`.

export const phone = files as ReturnType<typeof createFakeFiles>;

const list = (id: number, name: string): OfflinePackage => ({
  id,
  name,
  code: name.slice(0, 2).toUpperCase(),
  lastUpdatedDate: '2020-01-01T00:00:00.000Z',
  approximateFileSizeInKb: 1000,
  urlGeolocationDump: `/dumps/${id}/geolocations?locale=nl`,
  urlPoiDump: `/dumps/${id}/pois?locale=nl`,
  urlPhotosZip: `https://media.example/photos/${id}.zip`,
  urlTileZip: `https://media.example/tiles/${id}.zip`,
  boundingBox: '5.7,49.4,6.5,50.2,',
});
export const luxembourg = list(7, 'Luxembourg');
export const norway = list(8, 'Norway');

const SERVICE = 'https://packages.example/service';
export const archivesOf = ({id}: OfflinePackage) => ({
  geolocations: `${SERVICE}/dumps/${id}/geolocations?locale=nl`,
  pois: `${SERVICE}/dumps/${id}/pois?locale=nl`,
  photos: `https://media.example/photos/${id}.zip`,
  tiles: `https://media.example/tiles/${id}.zip`,
});

const location = {lat: 49.9, lon: 6.2};
export const createSite = (id: number, name: string): Poi => ({
  id,
  name,
  location,
  type: 'camperplace',
  prices: [{startDate: '1970-04-01', endDate: '1970-09-30', totalPrice: 18, currency: 'EUR'}],
});

/** From now on the service has this version of a country. */
export const publishVersion = (country: OfflinePackage, version: string) => {
  const {geolocations, pois, photos, tiles} = archivesOf(country);
  const id = country.id * 10;
  const records = [{id, type: 'city', name: `${version} town`, location}];
  phone.service.set(geolocations, {records});
  phone.service.set(pois, {records: [createSite(id, `${version} farm`)]});
  phone.service.set(photos, {});
  phone.service.set(tiles, {});
};

type CountryListResponse = {data: OfflinePackage[]} | {error: unknown};
/** From now on, the service returns this list of countries. */
export const mockCountryList = (response: CountryListResponse) =>
  void jest.mocked(getOfflineCountries).mockResolvedValue(response as never);

export const wifi = {type: 'wifi', isConnected: true} as const;

/** Starts the offline workflow, and waits until it is initialized. */
export const startApp = async (connection: ConnectionState = wifi) => {
  set('OFFLINE_BASE_URL', `${SERVICE}/`);
  const {store} = createStore({
    reducer: createRootReducer({offline, network, configs}),
    workflow: offlineWorkflow,
  });
  const waitForState = (condition: (state: RootState) => boolean) =>
    new Promise<void>((resolve) => {
      const check = () => condition(store.getState()) && resolve();
      store.subscribe(check);
      check();
    });
  const app = {
    ...store,
    waitForState,
    getCountry: ({id}: OfflinePackage) => getPackage(store.getState(), {id}),
    /** Resolves after the download, with the country's new state. */
    download: async (country: OfflinePackage) => {
      store.dispatch(downloadPackage(country));
      await waitForState((state) => !!getPendingPackages(state, country)?.isDownloading);
      await waitForState((state) => !getPendingPackages(state, country)?.isDownloading);
      return app.getCountry(country);
    },
  };
  store.dispatch(updateNetworkState(connection));
  await store.dispatch(initialize());
  return app;
};

/** All stored records that searches and screens can read, and all folders. */
export const readStoredData = async () => {
  // Waits for work on these countries that is still running.
  for (const {id} of [luxembourg, norway]) await runExclusivelyForPackage(id, async () => {});
  const found = await executeSql(`
    SELECT title, price, Pois.data, Packages.* FROM Packages
    LEFT JOIN Suggestions ON Suggestions.package_id = Packages.id
    LEFT JOIN Prices ON suggestion_id = Suggestions.id
    LEFT JOIN Pois ON Pois.id = Suggestions.id
    ORDER BY Suggestions.id`);
  return {found, folders: [...phone.disk.keys()].sort()};
};
