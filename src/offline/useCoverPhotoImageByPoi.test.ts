import {act, waitFor} from '@testing-library/react-native';
import {NetworkMode} from '@/core/network/networkSlice';
import {testHook} from '@/core/store/testHook';
import {files} from '@/platform/files';
import {initializeSuccess, reducer} from './offlineSlice';
import {testCountry} from './testCountry';
import {useCoverPhotoImageByPoi} from './useCoverPhotoImageByPoi';

const stored = new Set<string>();
const opened = new Set<string>();
jest.spyOn(files, 'uri').mockImplementation(async (path) => {
  if (path.includes('unreadable')) throw new Error('The disk is broken');
  if (!stored.has(path)) return undefined;
  opened.add(`blob:${path}`);
  return `blob:${path}`;
});
jest.spyOn(files, 'releaseUri').mockImplementation((uri) => void opened.delete(uri));

const country = (id: number, name: string, photosDir = `/photos/${id}`) => ({
  ...testCountry,
  id,
  name,
  photosDir,
});
const site = {id: 5, coverPhoto: {url: 'https://pictures.example/5.jpg'}};

it('finds the photo of a site on the phone only when the app is offline', async () => {
  stored.add('/photos/1/5.png').add('/photos/2/5.png');
  const {dispatch, setNetworkMode, show} = testHook([reducer], {}, () =>
    useCoverPhotoImageByPoi(site),
  );
  const countries = [
    country(1, 'Norway'),
    country(2, 'Luxembourg'),
    country(3, 'Denmark'),
    country(4, 'Belgium', '/photos/unreadable'),
  ];
  dispatch(initializeSuccess(undefined, countries));
  setNetworkMode(NetworkMode.ONLINE);
  const shown = show();
  expect(shown.current).toBe(site.coverPhoto.url);

  setNetworkMode(NetworkMode.OFFLINE);
  await waitFor(() => expect(shown.current).toBe('blob:/photos/2/5.png'));
  dispatch(initializeSuccess(undefined, [country(1, 'Norway')]));
  await waitFor(() => expect(shown.current).toBe('blob:/photos/1/5.png'));
  expect([...opened]).toEqual(['blob:/photos/1/5.png']);
  dispatch(initializeSuccess(undefined, []));
  await act(async () => {});
  expect(shown.current).toBeUndefined();
  expect(opened.size).toBe(0);
});
