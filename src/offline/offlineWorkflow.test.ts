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
  answerList,
  lookAtPhone,
  luxembourg,
  norway,
  phone,
  publish,
  startApp,
  wifi,
  type ListAnswer,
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
  answerList({data: [luxembourg, norway]});
  publish(norway, 'Old');
  publish(luxembourg, 'Old');
});

const lost = {type: 'none', isConnected: false} as const;

it.each<[string, () => void, typeof lost | typeof wifi]>([
  ['the connection is lost', () => {}, lost],
  ['the service fails', () => answerList({error: {errors: []}}), wifi],
  ['no answer comes', () => jest.mocked(getOfflineCountries).mockRejectedValue('lost'), wifi],
])('keeps the list and the countries on the phone when %s', async (_, fail, connection) => {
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

it('shows the names of the latest language, and what became of a country', async () => {
  const app = await startApp();
  await app.download(luxembourg);
  phone.service.clear();
  await app.download(norway);

  let answerLate!: (answer: ListAnswer) => void;
  const late = new Promise<ListAnswer>((resolve) => (answerLate = resolve));
  jest.mocked(getOfflineCountries).mockReturnValueOnce(late as never);
  app.dispatch(refreshPackages());
  answerList({data: [{...norway, name: 'Norwegen'}]});
  app.dispatch(updateConfigsSuccess({locale: 'de'}));
  app.dispatch(refreshPackages());
  await app.until((state) => getPackages(state).some(({name}) => name === 'Norwegen'));
  answerLate({data: [norway, luxembourg]});
  await app.dispatch(initialize());
  expect(getPackages(app.getState())).toMatchObject([
    {name: 'Luxembourg', isDownloaded: true},
    {name: 'Norwegen', error: {errorCode: 'DOWNLOAD_FAILED'}},
  ]);
});

it('deletes all that a country has left, and nothing else', async () => {
  const app = await startApp();
  await app.download(norway);
  const before = await lookAtPhone();
  await app.download(luxembourg);
  await app.download(luxembourg);
  const deletion = app.dispatch(deletePackage(app.look(luxembourg)!));
  expect(app.look(luxembourg)).toMatchObject({isDeleting: true});
  app.dispatch(downloadPackage(luxembourg));
  await deletion;
  expect(app.look(luxembourg)).toEqual(luxembourg);
  expect(await lookAtPhone()).toEqual(before);
});

const failOnce = {
  database: () => jest.spyOn(db, 'run').mockRejectedValueOnce(new Error('disk I/O error')),
  disk: () => phone.remove.mockRejectedValueOnce(new Error('disk I/O error')),
};

it.each([
  ['database', true],
  ['disk', undefined],
] as const)('says that a deletion failed at the %s', async (place, isStillThere) => {
  const app = await startApp();
  await app.download(luxembourg);
  await lookAtPhone();
  failOnce[place]();
  await expect(app.dispatch(deletePackage(app.look(luxembourg)!))).rejects.toMatchObject({
    error: new Error('disk I/O error'),
  });
  await app.until((state) => getPackage(state, luxembourg)?.isDownloaded === isStillThere);
  expect(app.look(luxembourg)).toMatchObject({
    error: {errorCode: 2, errorMessage: new Error('disk I/O error')},
  });
  expect(app.look(luxembourg)).not.toHaveProperty('isDeleting');
  // The next start removes what is left.
  await (await startApp()).dispatch(deleteAllPackages());
  expect(await lookAtPhone()).toEqual(nothing);
});

it('leaves nothing to the next traveller, whatever fails or is still on its way', async () => {
  const app = await startApp();
  await app.download(luxembourg);
  await app.download(norway);
  publish(norway, 'New');
  const isUnderWay = app.until((state) => getPendingPackages(state, norway)?.progress === 35);
  app.dispatch(downloadPackage(norway));
  await isUnderWay;
  failOnce.disk();
  await app.dispatch(deleteAllPackages());
  expect(getPackages(app.getState()).filter(({isDownloaded}) => isDownloaded)).toEqual([]);
  await startApp();
  expect(await lookAtPhone()).toEqual(nothing);
});
