import {screen, waitFor} from '@testing-library/react-native';
import {getOfflineCountries} from '@/api/offline';
import type {OfflinePackage} from '@/api/offline/types.gen';
import {openApp} from '@/app/testApp';
import type {NetworkMode} from '@/core/network/networkSlice';
import {db} from './database';
import {deletePackage, initialize, onDownloadError, onDownloadProgressUpdate} from './offlineSlice';
import {OfflineSettingsScreen} from './OfflineSettingsScreen';
import {deleteAllPackages, insertPackage} from './packages';
import type {PackageRow} from './tables';

jest.mock('@/api/offline', () => ({getOfflineCountries: jest.fn()}));

const country = (id: number, name: string, lastUpdatedDate = '2030-06-01'): OfflinePackage => ({
  id,
  name,
  lastUpdatedDate,
  approximateFileSizeInKb: 11867,
  code: '',
  boundingBox: '5.7,49.4,6.5,50.2,',
  urlPoiDump: 'pois.zip',
  urlGeolocationDump: 'places.zip',
  urlPhotosZip: 'photos.zip',
  urlTileZip: 'tiles.zip',
});
const toStoredRow = ({id, name}: OfflinePackage): PackageRow => ({
  id,
  name,
  lastUpdatedDate: '2030-06-01',
  usedSpace: 1,
  tilesDir: `/tiles/${id}`,
  photosDir: `/photos/${id}`,
  boundingBox: '5.7,49.4,6.5,50.2,',
});
const [belgium, france, norway] = [
  country(1, 'Belgium'),
  country(2, 'France'),
  country(3, 'Norway'),
];

const open = async (
  listed: OfflinePackage[],
  stored: OfflinePackage[] = [],
  conditions: {mode?: NetworkMode; isConnected?: boolean; locale?: 'en' | 'de'} = {},
) => {
  jest.mocked(getOfflineCountries).mockResolvedValue({data: listed} as never);
  const app = await openApp({offlineScreen: OfflineSettingsScreen}, conditions);
  await deleteAllPackages();
  for (const each of stored) await insertPackage(toStoredRow(each));
  await app.store.dispatch(initialize());
  return app;
};

describe('a country shows', () => {
  test.each([
    ['its size', [], [], '11.59\u00a0MB'],
    ['its size on the phone', [france], [], '13.54\u00a0MB'],
    [
      'the progress of its download',
      [],
      [onDownloadProgressUpdate([{id: 2, progress: 39.99}])],
      'Downloading, 39%',
    ],
    [
      'that the storage is full',
      [],
      [onDownloadError(2, 'INSUFFICIENT_STORAGE', '')],
      'Not enough space. Free some up and try again.',
    ],
    [
      'that an update has failed',
      [france],
      [onDownloadError(2, 'DOWNLOAD_FAILED', '')],
      'Not updated. Your earlier data is still here.',
    ],
    [
      'that the storage is too full for an update',
      [france],
      [onDownloadError(2, 'INSUFFICIENT_STORAGE', '')],
      'Not enough space to update. Your earlier data is still here.',
    ],
    ['that it is being deleted', [france], [deletePackage(france)], 'Deleting…'],
  ])('%s', async (_, stored, actions, status) => {
    const {store} = await open([france], stored);
    jest.spyOn(db, 'run').mockReturnValueOnce(new Promise(() => {}));
    actions.forEach(store.dispatch);
    expect(await screen.findByText(status)).toBeVisible();
  });
});

/** All texts except the introduction at the top. */
const texts = () =>
  screen
    .getAllByText(/./)
    .flatMap(({props}) => props.children)
    .slice(1);

test('sorts countries by name, with updates and downloaded countries first', async () => {
  const later = {...norway, lastUpdatedDate: '2030-06-02'};
  await open([later, france, belgium], [norway, france]);
  await screen.findByText('Downloaded');
  expect(texts()).toEqual([
    'Update data',
    'New data is available for:\n• Norway',
    'Downloaded',
    'France',
    '13.54\u00a0MB',
    'Norway',
    '13.54\u00a0MB',
    'Available countries',
    'Belgium',
    '11.59\u00a0MB',
  ]);
});

const locked = [
  'Downloaded',
  'You’re offline. Go back online to download or delete countries.',
  'France',
];

test.each([
  ['in offline mode, shows no switch without downloaded countries', [], [], {mode: 'OFFLINE'}],
  [
    'in offline mode, disables the switches of downloaded countries',
    [france],
    locked,
    {mode: 'OFFLINE'},
  ],
  [
    'without a connection, disables the switches of downloaded countries',
    [france],
    locked,
    {isConnected: false},
  ],
] as const)('%s', async (_, stored, expected, conditions) => {
  await open([france, belgium], [...stored], conditions);
  await screen.findByText(/^Download a country/);
  expect(texts().slice(0, 3)).toEqual(expected);
  for (const {name} of stored) expect(screen.getByRole('switch', {name})).toBeDisabled();
});

test('keeps waiting for the list if the start of the app requests it, too', async () => {
  let respond!: (response: {data: OfflinePackage[]}) => void;
  const response = new Promise<{data: OfflinePackage[]}>((resolve) => (respond = resolve));
  const request = jest.mocked(getOfflineCountries).mockReset();
  request.mockReturnValue(response as never);
  const {store} = await openApp({offlineScreen: OfflineSettingsScreen});
  await waitFor(() => expect(request).toHaveBeenCalledTimes(1));
  void store.dispatch(initialize());
  await waitFor(() => expect(request).toHaveBeenCalledTimes(2));
  expect(screen.queryByText('Try again')).toBeNull();
  respond({data: [belgium]});
  expect(await screen.findByText('Belgium')).toBeVisible();
});
