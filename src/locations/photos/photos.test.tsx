import {waitFor} from '@testing-library/react-native';
import {testHook} from '@/core/store/testHook';
import {world} from '../../../backend/world/world';
import {photoPages, postByEntityId, reducer as photos, usePagedPhotos} from './photos';
import {photosWorkflow} from './photosWorkflow';
import {reducer as poisV2, useFetchPoiByIdNewApi} from '../records/poisV2';
import {poisV2Workflow} from '../records/poisV2Workflow';
import {startTestServer} from '../../../backend/testServer';

let service: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  service = await startTestServer();
});
afterEach(() => service.close());

/** A site with three photos by its host and seven by travellers. */
const SITE = 1000;
const media = world.photosOf(world.siteById(SITE)!);
const pathsOf = (...displayTypes: string[]) =>
  media.filter(({displayType}) => displayTypes.includes(displayType)).map(({path}) => path);
const hostPaths = pathsOf('owner_generated');
const travellerPaths = pathsOf('cover_photo', 'user_generated');

const open = <Shown,>(useShown: () => Shown) => {
  const screen = testHook([photos, poisV2], {photosWorkflow, poisV2Workflow}, useShown);
  screen.setNetworkMode('ONLINE');
  screen.signIn('anna', service.tokenOf('anna'));
  return screen;
};
/** Loads the location first, because it contains the host's photos. */
const usePhotos = () => {
  const [location] = useFetchPoiByIdNewApi(SITE);
  const [list, pageCount, , error, total] = usePagedPhotos(location && SITE);
  return {
    paths: list.map((photo) => photo && new URL(photo.url).pathname),
    pageCount,
    error,
    total,
  };
};

it("puts the host's photos before those of travellers", async () => {
  const shown = open(usePhotos).show();
  await waitFor(() => expect(shown.current.total).toBe(10));
  expect(shown.current).toMatchObject({
    paths: [...hostPaths, ...travellerPaths.slice(0, 2)],
    pageCount: 2,
  });
});

it("shows only the host's photos if travellers' photos cannot be loaded", async () => {
  service.traffic.setFault('getApiV1PoisByIdPhotos', {status: 500});
  const shown = open(usePhotos).show();
  await waitFor(() => expect(shown.current).toMatchObject({paths: hostPaths, total: 3}));
});

it('returns an error if there are no photos from the host either', async () => {
  service.traffic.setFault('getApiV1PoisByIdPhotos', {status: 500});
  const shown = open(() => usePagedPhotos(SITE)).show();
  await waitFor(() =>
    expect(shown.current[3]).toMatchObject({
      technicalDescription: 'could not fetch photos by poi id',
    }),
  );
});

it('inserts a new photo after the cover photo', async () => {
  const picture =
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
  const {request, show} = open(() => photoPages.usePage('pois', SITE).listUpToPage);
  const shown = show();
  await waitFor(() => expect(shown.current).toHaveLength(5));
  const {data} = await request(postByEntityId(SITE, 'pois', picture));
  expect(shown.current[1]).toEqual(data);
  expect(data.url).toMatch('/pictures/uploads/');
});
