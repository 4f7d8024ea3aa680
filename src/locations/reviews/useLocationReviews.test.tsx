import {act, waitFor} from '@testing-library/react-native';
import {world} from '../../../backend/world/world';
import {startTestServer} from '../../../backend/testServer';
import {testHook} from '@/core/store/testHook';
import {getPoiById} from '@/offline/getPoiById';
import {KNOWN_ERROR_TYPES, useLocationReviews} from './useLocationReviews';

jest.mock('@/offline/getPoiById', () => ({getPoiById: jest.fn()}));

let service: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  service = await startTestServer();
});
afterAll(() => service.close());

const [{id: poiId}] = world.sites;
const siteReviews = world.reviewsOf(world.sites[0]);
const review = {poiId, rating: 5, text: 'Quiet at night'};

const open = (useShown: () => ReturnType<typeof useLocationReviews>) => {
  const screen = testHook([], {}, useShown);
  screen.signIn('anna', service.tokenOf('anna'));
  return screen;
};

it('shows a new review, and rejects the next one with the date of the first', async () => {
  const {setNetworkMode, show} = open(() => useLocationReviews({poiId: `${poiId}`}));
  const shown = show();
  expect(shown.current).toMatchObject({reviews: undefined, isLoading: false, error: undefined});
  setNetworkMode('ONLINE');
  await waitFor(() => expect(shown.current.metaData?.count).toBe(siteReviews.length));

  await act(() => shown.current.submitReview(review));
  expect(shown.current.reviews).toHaveLength(siteReviews.length + 1);
  expect(shown.current.reviews?.[0]).toMatchObject({text: review.text, originalLocale: 'en'});

  jest.spyOn(console, 'error').mockReturnValueOnce();
  const message = new Date().toISOString().slice(0, 10);
  await expect(shown.current.submitReview(review)).rejects.toMatchObject({
    reason: {code: KNOWN_ERROR_TYPES.reviewLimitReached, message},
  });
  expect(shown.current.reviews).toHaveLength(siteReviews.length + 1);
});

it.each([
  ['was posted by the previous attempt, whose response was lost', {isCutOff: true}, true],
  ['was posted long ago', {status: 500}, false],
])('handles a review that is refused because an earlier one %s', async (_, fault, isPosted) => {
  jest.spyOn(console, 'error').mockImplementation();
  const {setNetworkMode, show} = open(() => useLocationReviews({}));
  const shown = show();
  setNetworkMode('ONLINE');
  const post = () => shown.current.submitReview({...review, poiId: world.sites[1].id});
  service.traffic.setFault('postV1Review', {...fault, times: 1});
  await expect(post()).rejects.toBeDefined();
  if (!isPosted) {
    const errors = [{code: KNOWN_ERROR_TYPES.reviewLimitReached, message: '2026-03-01'}];
    service.traffic.setFault('postV1Review', {status: 409, body: {errors}, times: 1});
  }
  const outcome = await post().then(
    () => true,
    () => false,
  );
  expect(outcome).toBe(isPosted);
});

it('waits for the sign-in if the screen is opened by its URL', async () => {
  const {signIn, setNetworkMode, show} = testHook([], {}, () =>
    useLocationReviews({poiId: `${poiId}`}),
  );
  setNetworkMode('ONLINE');
  const shown = show();
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(shown.current).toMatchObject({isLoading: true, error: undefined});
  signIn('anna', service.tokenOf('anna'));
  await waitFor(() => expect(shown.current.reviews).toBeDefined());
});

it('reads from the phone offline, and rejects new reviews', async () => {
  const reviews = [5, 5, 2].map((rating, i) => ({id: `${i}`, rating, user: {screenName: 'Marie'}}));
  jest.mocked(getPoiById).mockResolvedValueOnce({reviews});
  const {setNetworkMode, show} = open(() => useLocationReviews({poiId: '7'}));
  setNetworkMode('OFFLINE');
  const shown = show();
  await waitFor(() =>
    expect(shown.current).toMatchObject({
      reviews: [{user: {displayName: 'Marie'}}, {rating: 5}, {rating: 2}],
      metaData: {
        count: 3,
        ratings: {oneStar: 0, twoStar: 1, threeStar: 0, fourStar: 0, fiveStar: 2},
      },
    }),
  );
  expect(getPoiById).toHaveBeenCalledWith('poi-7');
  await expect(shown.current.submitReview(review)).rejects.toThrow('without a network');
});

it('returns an error if the site is not on the phone', async () => {
  jest.spyOn(console, 'error').mockReturnValueOnce();
  jest.mocked(getPoiById).mockResolvedValueOnce({});
  const {setNetworkMode, show} = open(() => useLocationReviews({poiId: 'poi-8'}));
  setNetworkMode('OFFLINE');
  const shown = show();
  await waitFor(() => expect(shown.current.error).toBeDefined());
  expect(getPoiById).toHaveBeenCalledWith('poi-8');
  expect(shown.current.isLoading).toBe(false);
});
