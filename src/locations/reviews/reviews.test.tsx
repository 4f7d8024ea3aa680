import {act, waitFor} from '@testing-library/react-native';
import {reset as resetApp} from '@/core/appActions';
import type {NetworkMode} from '@/core/network/networkSlice';
import {errorOf} from '@/core/store/actions';
import {testHook} from '@/core/store/testHook';
import {getPoiById} from '@/offline/getPoiById';
import {world} from '../../../backend/world/world';
import {startTestServer} from '../../../backend/testServer';
import {postByPoiId, reducer as reviews} from './reviews';
import {reviewsWorkflow} from './reviewsWorkflow';
import {usePagedReviewsByPoiIdNativeApp, useReviewById} from './useReviews';

jest.mock('@/offline/getPoiById', () => ({getPoiById: jest.fn()}));

let service: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  service = await startTestServer();
});
afterEach(() => service.close());

const SITE = 1000;
const siteReviews = world.reviewsOf(world.siteById(SITE)!);
const textsOf = (locale: 'en' | 'nl' | 'de', end = 5) =>
  siteReviews.slice(0, end).map(({texts}) => texts[locale]);

const wait = () => act(() => new Promise((resolve) => setTimeout(resolve, 100)));
const PAGE = 'getApiV1PoisByIdReviews';

const useTexts = (pageIndex?: number) => {
  const [list, pageCount, isLoading, error] = usePagedReviewsByPoiIdNativeApp(SITE, 'pois', {
    pageIndex,
  });
  return {texts: list?.map((review) => review?.text), pageCount, isLoading, hasFailed: !!error};
};
const open = <Shown,>(useShown: () => Shown, mode: NetworkMode = 'ONLINE') => {
  const screen = testHook([reviews], {reviewsWorkflow}, useShown);
  const signIn = (uid: string) => screen.signIn(uid, service.tokenOf(uid));
  screen.setNetworkMode(mode);
  signIn('anna');
  return {...screen, signIn};
};

it('requests each page and each reply of the host only once', async () => {
  const {show} = open(() => [useTexts(), useTexts(2)]);
  const shown = show();
  const replies = siteReviews.slice(0, 10).filter(({reply}) => reply);
  const countReplyRequests = () => service.countRequests('getApiV1ReviewsById');
  await waitFor(() => expect(shown.current[1].texts).toEqual(textsOf('en', 10)));
  await waitFor(() => expect(countReplyRequests()).toBe(replies.length));
  await wait();
  const loaded = {pageCount: 36, isLoading: false, hasFailed: false};
  expect(shown.current[0]).toEqual({texts: textsOf('en'), ...loaded});
  expect(service.countRequests(PAGE)).toBe(2);
  expect(countReplyRequests()).toBe(replies.length);
});

it('stores a response in a language that is no longer selected, but does not show it', async () => {
  const seen = new Set<string | undefined>();
  const {setLocale, show, getState} = open(() => {
    const {texts} = useTexts();
    texts?.forEach((text) => seen.add(text));
    return texts;
  });
  setLocale('nl');
  const releaseDutch = service.traffic.holdBack(PAGE);
  const shown = show();
  await waitFor(() => expect(service.countRequests(PAGE)).toBe(1));
  setLocale('de');
  await waitFor(() => expect(shown.current).toEqual(textsOf('de')));
  releaseDutch();
  await waitFor(() => expect(getState()).toHaveProperty(['reviews', 'nl', 'pois', `${SITE}`]));
  expect([...seen]).toEqual(textsOf('de'));

  setLocale('nl');
  expect(shown.current).toEqual(textsOf('nl'));
  expect(service.countRequests(PAGE)).toBe(2);
});

it('sends a new request for another user, and ignores the previous response', async () => {
  const {dispatch, signIn, show} = open(useTexts);
  const releaseAnna = service.traffic.holdBack(PAGE);
  const shown = show();
  await waitFor(() => expect(service.countRequests(PAGE)).toBe(1));
  const releaseBen = service.traffic.holdBack(PAGE);
  dispatch(resetApp());
  signIn('ben');
  await waitFor(() => expect(service.countRequests(PAGE)).toBe(2));
  releaseAnna();
  await wait();
  expect(shown.current).toMatchObject({texts: [], isLoading: true});
  releaseBen();
  await waitFor(() => expect(shown.current.texts).toEqual(textsOf('en')));
});

it('reads the pages from the phone offline', async () => {
  const reviewsOnPhone = Array.from({length: 12}, (_, i) => ({id: `${i}`, text: `text ${i}`}));
  jest.mocked(getPoiById).mockResolvedValue({reviews: reviewsOnPhone});
  const {show} = open(() => useTexts(3), 'OFFLINE');
  const shown = show();
  await waitFor(() =>
    expect(shown.current).toMatchObject({texts: ['text 10', 'text 11'], pageCount: 3}),
  );
  expect(getPoiById).toHaveBeenCalledWith('poi-1000');
});

it('waits until the network mode is known after the app has started', async () => {
  const {setNetworkMode, show} = open(useTexts, 'NOT_SET');
  const shown = show();
  await wait();
  expect(shown.current).toMatchObject({isLoading: true, hasFailed: false});
  setNetworkMode('ONLINE');
  await waitFor(() => expect(shown.current.texts).toEqual(textsOf('en')));
});

it('returns an error if a site or a single review is not on the phone', async () => {
  jest
    .mocked(getPoiById)
    .mockImplementation(async (id) =>
      id === 'poi-1000' ? {} : {reviews: [{id: '1', text: 'of another site'}]},
    );
  const {show} = open(() => [useTexts(), useReviewById('77')] as const, 'OFFLINE');
  const shown = show();
  await waitFor(() => expect(shown.current[0].hasFailed).toBe(true));
  expect(shown.current[1].slice(0, 3)).toEqual([undefined, false, expect.any(Error)]);
});

it('puts a new review first, and rejects the next one with the date of the first', async () => {
  const {request, show} = open(useTexts);
  const shown = show();
  await waitFor(() => expect(shown.current.texts).toHaveLength(5));
  await request(postByPoiId(SITE, 5, 'Quiet at night'));
  expect(shown.current.texts).toEqual(['Quiet at night', ...textsOf('en', 4)]);

  const postAgain = () => request(postByPoiId(SITE, 4, 'Still quiet')).then(() => 'kept', errorOf);
  const today = new Date().toISOString().slice(0, 10);
  expect(await postAgain()).toMatchObject({
    extras: {errorCode: 'recent.review', nextAvailableDate: today},
  });
  service.traffic.setFault('postV1Review', {status: 500});
  expect(await postAgain()).toMatchObject({friendlyDescription: 'add-review.failedText'});
});
