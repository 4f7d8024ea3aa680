import {act, waitFor} from '@testing-library/react-native';
import {reset as resetApp} from '@/core/appActions';
import type {NetworkMode} from '@/core/network/networkSlice';
import {errorOf} from '@/core/store/actions';
import {openScreen} from '@/core/store/testScreen';
import {getPoiById} from '@/offline/getPoiById';
import {world} from '../../backend/world/world';
import {startService} from '../../backend/testService';
import {postByPoiId, reducer as reviews} from './reviews';
import {reviewsWorkflow} from './reviewsWorkflow';
import {usePagedReviewsByPoiIdNativeApp, useReviewById} from './useReviews';

jest.mock('@/offline/getPoiById', () => ({getPoiById: jest.fn()}));

let service: Awaited<ReturnType<typeof startService>>;
beforeEach(async () => {
  service = await startService();
});
afterEach(() => service.close());

const SITE = 1000;
const written = world.reviewsOf(world.siteById(SITE)!);
const textsOf = (locale: 'en' | 'nl' | 'de', end = 5) =>
  written.slice(0, end).map(({texts}) => texts[locale]);

const pass = () => act(() => new Promise((resolve) => setTimeout(resolve, 100)));
const PAGE = 'getApiV1PoisByIdReviews';

const useTexts = (pageIndex?: number) => {
  const [list, pageCount, isLoading, error] = usePagedReviewsByPoiIdNativeApp(SITE, 'pois', {
    pageIndex,
  });
  return {texts: list?.map((review) => review?.text), pageCount, isLoading, hasFailed: !!error};
};
const open = <Shown,>(useShown: () => Shown, mode: NetworkMode = 'ONLINE') => {
  const screen = openScreen([reviews], {reviewsWorkflow}, useShown);
  const signIn = (uid: string) => screen.signIn(uid, service.tokenOf(uid));
  screen.switchTo(mode);
  signIn('anna');
  return {...screen, signIn};
};

it('asks once for each page, and once for each reply of the host', async () => {
  const {show} = open(() => [useTexts(), useTexts(2)]);
  const shown = show();
  const replies = written.slice(0, 10).filter(({reply}) => reply);
  const repliesAsked = () => service.countOf('getApiV1ReviewsById');
  await waitFor(() => expect(shown.current[1].texts).toEqual(textsOf('en', 10)));
  await waitFor(() => expect(repliesAsked()).toBe(replies.length));
  await pass();
  const fine = {pageCount: 36, isLoading: false, hasFailed: false};
  expect(shown.current[0]).toEqual({texts: textsOf('en'), ...fine});
  expect(service.countOf(PAGE)).toBe(2);
  expect(repliesAsked()).toBe(replies.length);
});

it('never shows an answer in a language that is no longer spoken, but keeps it', async () => {
  const seen = new Set<string | undefined>();
  const {speak, show, getState} = open(() => {
    const {texts} = useTexts();
    texts?.forEach((text) => seen.add(text));
    return texts;
  });
  speak('nl');
  const answerDutch = service.traffic.holdBack(PAGE);
  const shown = show();
  await waitFor(() => expect(service.countOf(PAGE)).toBe(1));
  speak('de');
  await waitFor(() => expect(shown.current).toEqual(textsOf('de')));
  answerDutch();
  await waitFor(() => expect(getState()).toHaveProperty(['reviews', 'nl', 'pois', `${SITE}`]));
  expect([...seen]).toEqual(textsOf('de'));

  speak('nl');
  expect(shown.current).toEqual(textsOf('nl'));
  expect(service.countOf(PAGE)).toBe(2);
});

it('asks anew for another user', async () => {
  const {dispatch, signIn, show} = open(useTexts);
  const answerAnna = service.traffic.holdBack(PAGE);
  const shown = show();
  await waitFor(() => expect(service.countOf(PAGE)).toBe(1));
  const answerBen = service.traffic.holdBack(PAGE);
  dispatch(resetApp());
  signIn('ben');
  await waitFor(() => expect(service.countOf(PAGE)).toBe(2));
  answerAnna();
  await pass();
  expect(shown.current).toMatchObject({texts: [], isLoading: true});
  answerBen();
  await waitFor(() => expect(shown.current.texts).toEqual(textsOf('en')));
});

it('reads from the phone without a network, a page at a time', async () => {
  const reviewsOnPhone = Array.from({length: 12}, (_, i) => ({id: `${i}`, text: `text ${i}`}));
  jest.mocked(getPoiById).mockResolvedValue({reviews: reviewsOnPhone});
  const {show} = open(() => useTexts(3), 'OFFLINE');
  const shown = show();
  await waitFor(() =>
    expect(shown.current).toMatchObject({texts: ['text 10', 'text 11'], pageCount: 3}),
  );
  expect(getPoiById).toHaveBeenCalledWith('poi-1000');
});

it('waits at a cold start until it is known where to ask', async () => {
  const {switchTo, show} = open(useTexts, 'NOT_SET');
  const shown = show();
  await pass();
  expect(shown.current).toMatchObject({isLoading: true, hasFailed: false});
  switchTo('ONLINE');
  await waitFor(() => expect(shown.current.texts).toEqual(textsOf('en')));
});

it('tells that the phone lacks a site, and never takes a review for a site', async () => {
  jest
    .mocked(getPoiById)
    .mockImplementation(async (id) =>
      id === 'poi-1000' ? {} : {reviews: [{id: '1', text: 'of another site'}]},
    );
  const {show} = open(() => [useTexts(), useReviewById('77')] as const, 'OFFLINE');
  const shown = show();
  await waitFor(() => expect(shown.current[0].hasFailed).toBe(true));
  expect(shown.current[1]).toEqual([undefined, false, expect.any(Error)]);
});

it('puts a new review in front, and names the date of the last one when it refuses another', async () => {
  const {request, show} = open(useTexts);
  const shown = show();
  await waitFor(() => expect(shown.current.texts).toHaveLength(5));
  await request(postByPoiId(SITE, 5, 'Quiet at night'));
  expect(shown.current.texts).toEqual(['Quiet at night', ...textsOf('en', 4)]);

  const refuse = () => request(postByPoiId(SITE, 4, 'Still quiet')).then(() => 'kept', errorOf);
  const today = new Date().toISOString().slice(0, 10);
  expect(await refuse()).toMatchObject({
    extras: {errorCode: 'recent.review', nextAvailableDate: today},
  });
  service.traffic.disturb('postV1Review', {status: 500});
  expect(await refuse()).toMatchObject({friendlyDescription: 'add-review.failedText'});
});
