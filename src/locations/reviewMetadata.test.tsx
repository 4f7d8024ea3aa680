import {waitFor} from '@testing-library/react-native';
import {openScreen} from '@/core/store/testScreen';
import {world} from '../../backend/world/world';
import {startService} from '../../backend/testService';
import {reducer as reviewMetadata, useReviewMetadataById} from './reviewMetadata';
import {reviewMetadataWorkflow} from './reviewMetadataWorkflow';

let service: Awaited<ReturnType<typeof startService>>;
beforeEach(async () => {
  service = await startService();
});
afterEach(() => service.close());

const open = <Shown,>(useShown: () => Shown) => {
  const screen = openScreen([reviewMetadata], {reviewMetadataWorkflow}, useShown);
  screen.signIn('anna', service.tokenOf('anna'));
  return screen;
};

it('counts the reviews and their stars, with one question for all who show them', async () => {
  const [site] = world.sites;
  const {show} = open(() => [useReviewMetadataById(site.id), useReviewMetadataById(site.id)]);
  const shown = show();
  expect(shown.current[0]).toMatchObject({numberOfReviews: undefined, ratingsByStar: undefined});
  const reviews = world.reviewsOf(site);
  await waitFor(() => expect(shown.current[1].numberOfReviews).toBe(reviews.length));
  const fiveStar = reviews.filter(({rating}) => rating === 5).length;
  expect(shown.current[0].ratingsByStar).toMatchObject({fiveStar});
  expect(service.countOf('getV1ReviewsByPoiId')).toBe(1);
});

it('tells no zero while the service fails', async () => {
  service.traffic.disturb('getV1ReviewsByPoiId', {status: 500});
  const shown = open(() => useReviewMetadataById(1000)).show();
  await waitFor(() => expect(shown.current.error).toBeDefined());
  expect(shown.current).toMatchObject({numberOfReviews: undefined, isLoading: false});
});
