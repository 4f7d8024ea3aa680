import {cancelDownload, downloadPackage, getPendingPackages} from '../offlineSlice';
import {deleteAllPackages} from '../packages';
import {
  answerList,
  archivesOf,
  createSite,
  lookAtPhone,
  luxembourg,
  norway,
  phone,
  publish,
  startApp,
} from '../testPackages';

jest.mock('@/api/offline', () => ({getOfflineCountries: jest.fn()}));
jest.mock('@/platform/files', () => ({
  files: jest.requireActual<typeof import('../fakeFiles')>('../fakeFiles').createFakeFiles(),
}));

const archives = archivesOf(luxembourg);
const lose =
  (kind: keyof typeof archives, reason: object = new Error('Connection lost')) =>
  () => {
    const before = () => Promise.reject(reason);
    phone.service.set(archives[kind], {...phone.service.get(archives[kind]), before});
  };
const fill = (kind: keyof typeof archives, records: unknown[]) => () =>
  void phone.service.set(archives[kind], {records});

beforeEach(async () => {
  for (const level of ['info', 'warn', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation();
  }
  await deleteAllPackages();
  phone.disk.clear();
  phone.fetch.mockClear();
  phone.space.free = 1000 * 1024;
  answerList({data: [luxembourg, norway]});
  publish(norway, 'Old');
  publish(luxembourg, 'Old');
});

const versions = [
  ['a first download', false],
  ['an update', true],
] as const;

/** Downloads Norway and, to test an update, Luxembourg. Then publishes a newer Luxembourg. */
const prepare = async (isUpdate: boolean) => {
  const app = await startApp();
  await app.download(norway);
  if (isUpdate) await app.download(luxembourg);
  publish(luxembourg, 'New');
  return {app, shown: app.look(luxembourg), before: await lookAtPhone()};
};

describe.each(versions)('%s', (_, isUpdate) => {
  it.each<[string, () => unknown, string?]>([
    ['whose places break off', lose('geolocations')],
    ['whose sites break off', lose('pois')],
    ['whose photos break off', lose('photos')],
    ['whose tiles break off', lose('tiles')],
    ['without an archive of sites', () => phone.service.delete(archives.pois)],
    ['without places', fill('geolocations', [])],
    ['with sites that nobody could find', fill('pois', [{id: 1}, null])],
    [
      'that is larger than the phone',
      () => (phone.space.free = 1000 * 1024 - 1),
      'INSUFFICIENT_STORAGE',
    ],
    [
      'that fills the disk',
      lose('tiles', {name: 'QuotaExceededError', message: 'Full'}),
      'INSUFFICIENT_STORAGE',
    ],
  ])('%s changes nothing and says so', async (__, spoil, errorCode = 'DOWNLOAD_FAILED') => {
    const {app, shown, before} = await prepare(isUpdate);
    spoil();
    expect(await app.download(luxembourg)).toEqual({
      ...shown,
      error: {errorCode, errorMessage: expect.any(String)},
    });
    expect(await lookAtPhone()).toEqual(before);
  });

  it.each([0, 1, 4, 35, 74.5, 94, 95, 96, 97, 98])(
    'that is cancelled at %d percent changes nothing, in silence',
    async (percent) => {
      const {app, shown, before} = await prepare(isUpdate);
      const isThere = app.until(
        (state) => getPendingPackages(state, luxembourg)?.progress === percent,
      );
      app.dispatch(downloadPackage(luxembourg));
      await isThere;
      await app.dispatch(cancelDownload(luxembourg.id));
      expect(app.look(luxembourg)).toEqual(shown);
      expect(await lookAtPhone()).toEqual(before);
    },
  );
});

it.each<[string, () => unknown, string[]]>([
  ['with everything', () => {}, ['/phone/photos/7-2', '/phone/tiles/7-2']],
  ['without photos', () => phone.service.delete(archives.photos), ['/phone/tiles/7-2']],
  [
    'with a broken site and one without prices',
    fill('pois', [{id: 1, regionIds: null}, null, {...createSite(70, 'New farm'), prices: null}]),
    ['/phone/photos/7-2', '/phone/tiles/7-2'],
  ],
])('puts a newer version %s in place of the older one', async (_, change, folders) => {
  const {app} = await prepare(true);
  change();
  expect(await app.download(luxembourg)).toMatchObject({
    isDownloaded: true,
    tilesDir: '/phone/tiles/7-2',
    downloadUpdateDate: expect.stringMatching(/^20/),
    spaceUsed: 20 + 10 * folders.length,
  });
  const {found, folders: all} = await lookAtPhone();
  const titles = found.filter(({id}) => id === luxembourg.id).map(({title}) => title);
  expect(titles).toEqual(['New town', 'New farm']);
  expect(all.filter((folder) => folder.includes('/7'))).toEqual(folders);
});

it('tells how far it is', async () => {
  const app = await startApp();
  const steps = new Set<number | undefined>();
  app.subscribe(() => steps.add(getPendingPackages(app.getState(), luxembourg)?.progress));
  await app.download(luxembourg);
  expect([...steps].slice(1).join(' ')).toBe('0 1 4 7 11 15 35 55 74.5 94 95 96 97 98 99');
});

it('keeps a country that was complete when somebody cancelled', async () => {
  const app = await startApp();
  const isThere = app.until((state) => getPendingPackages(state, luxembourg)?.progress === 99);
  app.dispatch(downloadPackage(luxembourg));
  await isThere;
  await app.dispatch(cancelDownload(luxembourg.id));
  expect(app.look(luxembourg)).toMatchObject({isDownloaded: true});
  expect((await lookAtPhone()).folders).toEqual(['/phone/photos/7', '/phone/tiles/7']);
});

it('downloads a country once, however often and in how many tabs somebody asks for it', async () => {
  const [app, otherTab] = [await startApp(), await startApp()];
  app.dispatch(downloadPackage(luxembourg));
  const downloads = [app.download(luxembourg), otherTab.download(luxembourg)];
  for (const item of await Promise.all(downloads)) expect(item).toMatchObject({isDownloaded: true});
  expect(phone.fetch).toHaveBeenCalledTimes(4);
});
