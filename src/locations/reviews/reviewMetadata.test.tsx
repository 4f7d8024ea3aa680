import {waitFor} from '@testing-library/react-native';
import {testHook} from '@/core/store/testHook';
import {world} from '../../../backend/world/world';
import {startTestServer} from '../../../backend/testServer';
import {reducer as reviewMetadata, useReviewMetadataById} from './reviewMetadata';
import {reviewMetadataWorkflow} from './reviewMetadataWorkflow';

let service: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  service = await startTestServer();
});
afterEach(() => service.close());

const open = <Shown,>(useShown: () => Shown) => {
  const screen = testHook([reviewMetadata], {reviewMetadataWorkflow}, useShown);
  screen.signIn('anna', service.tokenOf('anna'));
  return screen;
};

it('returns the number of reviews and of each rating, with one request for all components', async () => {
  const [site] = world.sites;
  const {show} = open(() => [useReviewMetadataById(site.id), useReviewMetadataById(site.id)]);
  const shown = show();
  expect(shown.current[0]).toMatchObject({numberOfReviews: undefined, ratingsByStar: undefined});
  const reviews = world.reviewsOf(site);
  await waitFor(() => expect(shown.current[1].numberOfReviews).toBe(reviews.length));
  const fiveStar = reviews.filter(({rating}) => rating === 5).length;
  expect(shown.current[0].ratingsByStar).toMatchObject({fiveStar});
  expect(service.countRequests('getV1ReviewsByPoiId')).toBe(1);
});

it('returns undefined instead of 0 reviews if the request fails', async () => {
  service.traffic.setFault('getV1ReviewsByPoiId', {status: 500});
  const shown = open(() => useReviewMetadataById(1000)).show();
  await waitFor(() => expect(shown.current.error).toBeDefined());
  expect(shown.current).toMatchObject({numberOfReviews: undefined, isLoading: false});
});
