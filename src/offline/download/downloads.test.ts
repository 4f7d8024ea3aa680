import {cancelDownload, downloadPackage, getPendingPackages} from '../offlineSlice';
import {deleteAllPackages} from '../packages';
import {runExclusivelyForPackage} from './packageFiles';
import {
  mockCountryList,
  archivesOf,
  createSite,
  readStoredData,
  luxembourg,
  norway,
  phone,
  publishVersion,
  startApp,
} from '../testPackages';

jest.mock('@/api/offline', () => ({getOfflineCountries: jest.fn()}));
jest.mock('@/platform/files', () => ({
  files: jest.requireActual<typeof import('../fakeFiles')>('../fakeFiles').createFakeFiles(),
}));

const archives = archivesOf(luxembourg);
const breakDownload =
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
  mockCountryList({data: [luxembourg, norway]});
  publishVersion(norway, 'Old');
  publishVersion(luxembourg, 'Old');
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
  publishVersion(luxembourg, 'New');
  return {app, shown: app.getCountry(luxembourg), before: await readStoredData()};
};

describe.each(versions)('%s', (_, isUpdate) => {
  it.each<[string, () => unknown, string?]>([
    ['whose places fail to download', breakDownload('geolocations')],
    ['whose sites fail to download', breakDownload('pois')],
    ['whose photos fail to download', breakDownload('photos')],
    ['whose tiles fail to download', breakDownload('tiles')],
    ['without an archive of sites', () => phone.service.delete(archives.pois)],
    ['without places', fill('geolocations', [])],
    ['without searchable sites', fill('pois', [{id: 1}, null])],
    [
      'that is larger than the free storage',
      () => (phone.space.free = 1000 * 1024 - 1),
      'INSUFFICIENT_STORAGE',
    ],
    [
      'that fills the disk',
      breakDownload('tiles', {name: 'QuotaExceededError', message: 'Full'}),
      'INSUFFICIENT_STORAGE',
    ],
  ])(
    '%s changes nothing and shows an error',
    async (__, causeFailure, errorCode = 'DOWNLOAD_FAILED') => {
      const {app, shown, before} = await prepare(isUpdate);
      causeFailure();
      expect(await app.download(luxembourg)).toEqual({
        ...shown,
        error: {errorCode, errorMessage: expect.any(String)},
      });
      expect(await readStoredData()).toEqual(before);
    },
  );

  it.each([0, 1, 4, 35, 74.5, 94, 95, 96, 97, 98])(
    'that is cancelled at %d percent changes nothing and shows no error',
    async (percent) => {
      const {app, shown, before} = await prepare(isUpdate);
      const hasReachedProgress = app.waitForState(
        (state) => getPendingPackages(state, luxembourg)?.progress === percent,
      );
      app.dispatch(downloadPackage(luxembourg));
      await hasReachedProgress;
      await app.dispatch(cancelDownload(luxembourg.id));
      expect(app.getCountry(luxembourg)).toEqual(shown);
      expect(await readStoredData()).toEqual(before);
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
])('replaces an older version by a newer one %s', async (_, change, folders) => {
  const {app} = await prepare(true);
  change();
  expect(await app.download(luxembourg)).toMatchObject({
    isDownloaded: true,
    tilesDir: '/phone/tiles/7-2',
    downloadUpdateDate: expect.stringMatching(/^20/),
    spaceUsed: 20 + 10 * folders.length,
  });
  const {found, folders: all} = await readStoredData();
  const titles = found.filter(({id}) => id === luxembourg.id).map(({title}) => title);
  expect(titles).toEqual(['New town', 'New farm']);
  expect(all.filter((folder) => folder.includes('/7'))).toEqual(folders);
});

it('reports the progress', async () => {
  const app = await startApp();
  const steps = new Set<number | undefined>();
  app.subscribe(() => steps.add(getPendingPackages(app.getState(), luxembourg)?.progress));
  await app.download(luxembourg);
  expect([...steps].slice(1).join(' ')).toBe('0 1 4 7 11 15 35 55 74.5 94 95 96 97 98 99');
});

it('keeps a country that was complete before the cancellation', async () => {
  const app = await startApp();
  const hasReachedProgress = app.waitForState(
    (state) => getPendingPackages(state, luxembourg)?.progress === 99,
  );
  app.dispatch(downloadPackage(luxembourg));
  await hasReachedProgress;
  await app.dispatch(cancelDownload(luxembourg.id));
  expect(app.getCountry(luxembourg)).toMatchObject({isDownloaded: true});
  expect((await readStoredData()).folders).toEqual(['/phone/photos/7', '/phone/tiles/7']);
});

it('keeps the files of a country that is still being downloaded when another one is complete', async () => {
  const app = await startApp();
  const before = async () => {
    await app.download(norway);
    // Waits until the unused files of Norway are removed.
    await runExclusivelyForPackage(norway.id, async () => {});
  };
  phone.service.set(archives.tiles, {before});
  await app.download(luxembourg);
  const {found} = await readStoredData();
  expect(found.map(({title}) => title)).toEqual(['Old town', 'Old town', 'Old farm', 'Old farm']);
});

it('downloads a country only once for several requests in several tabs', async () => {
  const [app, otherTab] = [await startApp(), await startApp()];
  app.dispatch(downloadPackage(luxembourg));
  const downloads = [app.download(luxembourg), otherTab.download(luxembourg)];
  for (const item of await Promise.all(downloads)) expect(item).toMatchObject({isDownloaded: true});
  expect(phone.fetch).toHaveBeenCalledTimes(4);
});
