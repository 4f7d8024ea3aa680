import {getOfflineCountries} from '@/api/offline';
import {updateConfigsSuccess} from '@/core/configs/configsSlice';
import {updateNetworkState} from '@/core/network/networkSlice';
import {db} from './database';
import {
  deleteAllPackages,
  deletePackage,
  downloadPackage,
  getPackage,
  getPackages,
  getPendingPackages,
  initialize,
  refreshPackages,
} from './offlineSlice';
import * as stored from './packages';
import {
  mockCountryList,
  readStoredData,
  luxembourg,
  norway,
  phone,
  publishVersion,
  startApp,
  wifi,
} from './testPackages';

jest.mock('@/api/offline', () => ({getOfflineCountries: jest.fn()}));
jest.mock('@/platform/files', () => ({
  files: jest.requireActual<typeof import('./fakeFiles')>('./fakeFiles').createFakeFiles(),
}));

const nothing = {found: [], folders: []};

beforeEach(async () => {
  for (const level of ['info', 'warn', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation();
  }
  await stored.deleteAllPackages();
  phone.disk.clear();
  mockCountryList({data: [luxembourg, norway]});
  publishVersion(norway, 'Old');
  publishVersion(luxembourg, 'Old');
});

const disconnected = {type: 'none', isConnected: false} as const;

it.each<[string, () => void, typeof disconnected | typeof wifi]>([
  ['the connection is lost', () => {}, disconnected],
  ['the service fails', () => mockCountryList({error: {errors: []}}), wifi],
  ['no response arrives', () => jest.mocked(getOfflineCountries).mockRejectedValue('lost'), wifi],
])('keeps the list and the downloaded countries if %s', async (_, fail, connection) => {
  const app = await startApp();
  await app.download(luxembourg);
  const shown = getPackages(app.getState());
  fail();
  app.dispatch(updateNetworkState(connection));
  await app.dispatch(initialize());
  expect(getPackages(app.getState())).toEqual(shown);

  const restarted = await startApp(connection);
  expect(getPackages(restarted.getState())).toMatchObject([
    {id: luxembourg.id, name: 'Luxembourg', isDownloaded: true},
  ]);
});

it('shows the names in the latest language, and keeps the state of each country', async () => {
  const app = await startApp();
  await app.download(luxembourg);
  phone.service.clear();
  await app.download(norway);

  // The language changes while the start of the app waits for the English names.
  jest.mocked(getOfflineCountries).mockImplementationOnce((async () => {
    mockCountryList({data: [{...norway, name: 'Norwegen'}]});
    app.dispatch(updateConfigsSuccess({locale: 'de'}));
    app.dispatch(refreshPackages());
    await app.waitForState((state) => getPackages(state).some(({name}) => name === 'Norwegen'));
    return {data: [norway, luxembourg]};
  }) as never);
  await app.dispatch(initialize());
  expect(getPackages(app.getState())).toMatchObject([
    {name: 'Luxembourg', isDownloaded: true},
    {name: 'Norwegen', error: {errorCode: 'DOWNLOAD_FAILED'}},
  ]);
});

it('deletes all data of a country, and nothing else', async () => {
  const app = await startApp();
  await app.download(norway);
  const before = await readStoredData();
  await app.download(luxembourg);
  await app.download(luxembourg);
  const deletion = app.dispatch(deletePackage(app.getCountry(luxembourg)!));
  expect(app.getCountry(luxembourg)).toMatchObject({isDeleting: true});
  app.dispatch(downloadPackage(luxembourg));
  await deletion;
  expect(app.getCountry(luxembourg)).toEqual(luxembourg);
  expect(await readStoredData()).toEqual(before);
});

const failOnce = {
  database: () => jest.spyOn(db, 'run').mockRejectedValueOnce(new Error('disk I/O error')),
  disk: () => phone.remove.mockRejectedValueOnce(new Error('disk I/O error')),
};

it.each([
  ['database', true],
  ['disk', undefined],
] as const)('shows an error if the deletion fails at the %s', async (place, isStillThere) => {
  const app = await startApp();
  await app.download(luxembourg);
  await readStoredData();
  failOnce[place]();
  await expect(app.dispatch(deletePackage(app.getCountry(luxembourg)!))).rejects.toMatchObject({
    error: new Error('disk I/O error'),
  });
  await app.waitForState((state) => getPackage(state, luxembourg)?.isDownloaded === isStillThere);
  expect(app.getCountry(luxembourg)).toMatchObject({
    error: {errorCode: 2, errorMessage: new Error('disk I/O error')},
  });
  expect(app.getCountry(luxembourg)).not.toHaveProperty('isDeleting');
  // The next start removes what is left.
  await (await startApp()).dispatch(deleteAllPackages());
  expect(await readStoredData()).toEqual(nothing);
});

it('deletes all countries, even during a download and after a failure', async () => {
  const app = await startApp();
  await app.download(luxembourg);
  await app.download(norway);
  publishVersion(norway, 'New');
  const isUnderWay = app.waitForState(
    (state) => getPendingPackages(state, norway)?.progress === 35,
  );
  app.dispatch(downloadPackage(norway));
  await isUnderWay;
  failOnce.disk();
  await app.dispatch(deleteAllPackages());
  expect(getPackages(app.getState()).filter(({isDownloaded}) => isDownloaded)).toEqual([]);
  await startApp();
  expect(await readStoredData()).toEqual(nothing);
});
