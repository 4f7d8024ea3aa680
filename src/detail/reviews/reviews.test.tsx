import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {createIntl} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import {sitePageWith} from '@/locations/records/testSitePage';
import {ReviewsModalScreen} from '../ReviewsModalScreen';
import {DetailsPageReviews} from './DetailsPageReviews';
import {formatReviewDate} from './formatReviewDate';

const words = (count: number) => Array.from({length: count}, (_, n) => `w${n + 1}`).join(' ');
const review = (number: number, changes = {}) => ({
  id: `${number}`,
  rating: 4,
  text: `Review ${number}`,
  originalText: `Review ${number}`,
  originalLocale: 'en',
  user: {displayName: `Guest ${number}`},
  created: '2021-05-04T10:00:00Z',
  modified: '2021-05-04T10:00:00Z',
  ...changes,
});
const toReviewsResponse = (reviews: object[]) => {
  const ratings = {oneStar: 0, twoStar: 0, threeStar: 0, fourStar: reviews.length, fiveStar: 0};
  return {body: {reviews, metaData: {count: reviews.length, ratings}}};
};
const openSection = (
  reviews: object[],
  {site, faults, ...conditions}: {site?: object; faults?: object; as?: 'anna' | 'visitor'} = {},
) =>
  openApp(
    {poiDetailsScreen: sitePageWith(DetailsPageReviews), reviewsModalScreen: ReviewsModalScreen},
    {
      params: {sitecode: '81162'},
      faults: {
        getV1LocationsQuery: {body: {poiId: '7'}},
        getApiV1PoisById: {body: {id: 7, sitecode: 81162, rating: 4, type: 'camping', ...site}},
        getV1LocationsReviews: toReviewsResponse(reviews),
        ...faults,
      },
      ...conditions,
    },
  );
const openList = (reviews: object[], selectedReviewIndex?: number, faults = {}) =>
  openApp(
    {reviewsModalScreen: ReviewsModalScreen},
    {
      params: {poiId: 7, selectedReviewIndex},
      faults: {getV1LocationsReviews: toReviewsResponse(reviews), ...faults},
    },
  );
const readMore = english['poi.aboutus.about.readmore'];
const many = Array.from({length: 80}, (_, n) => review(n + 1));

test('truncates a long review on the page, and shows it completely in the list', async () => {
  const {navigation, events} = await openSection([
    review(1, {text: words(25)}),
    review(2, {text: words(26)}),
    review(3),
    review(4),
  ]);
  await screen.findByText(words(25));
  await screen.findByText(`${words(25)}...`);
  await screen.findByRole('button', {name: 'View all 4 reviews'});
  fireEvent.press(screen.getByText(readMore));
  await screen.findByText(words(26));
  expect(screen.queryByText(readMore)).toBeNull();
  const params = {poiId: 7, selectedReviewIndex: 1};
  expect(navigation.getCurrentRoute()).toMatchObject({name: 'reviewsModalScreen', params});
  const sitecode = 81162;
  expect(events()).toContainEqual(['show_all_reviews', expect.objectContaining({sitecode})]);
});

test('opens the pressed review although an earlier one has no text, and so no card', async () => {
  const {navigation} = await openSection([review(1, {text: ''}), review(2, {text: words(26)})]);
  fireEvent.press(await screen.findByText(readMore));
  await screen.findByText(words(26));
  expect(navigation.getCurrentRoute()?.params).toMatchObject({selectedReviewIndex: 1});
});

test('switches between a translated review and the original', async () => {
  const {events} = await openList([
    review(1, {text: 'Quiet', originalText: 'Rustig', originalLocale: 'nl'}),
    review(2),
  ]);
  fireEvent.press(await screen.findByText(english['poi.details.reviews.show-original']));
  await screen.findByText('Rustig');
  fireEvent.press(screen.getByText(english['poi.details.reviews.show-in-my-language']));
  await screen.findByText('Quiet');
  expect(events().filter(([name]) => name === 'review_switch_translation')).toHaveLength(2);
});

test.each([
  ['anna', 1],
  ['visitor', 0],
] as const)(
  "loads the host's replies only for travellers with an account: %s, %i",
  async (as, count) => {
    const reply = {id: 'r', text: words(11), originalText: words(11), originalLocale: 'en'};
    const {requests} = await openSection([review(1, {replyId: 'r'})], {
      as,
      faults: {getV1ReviewsReplyByReviewId: {body: reply}},
    });
    await screen.findByText('Review 1');
    if (count) await screen.findByText(words(11));
    expect(screen.queryAllByText(readMore)).toHaveLength(count);
    expect(requests('getV1ReviewsReplyByReviewId')).toHaveLength(count);
  },
);

test('shows no rating instead of 0 if it is unknown', async () => {
  await openList([review(1)], undefined, {getApiV1PoisById: {status: 500}});
  await screen.findByText('1 review');
  expect(screen.queryByRole('img', {name: '0 / 5'})).toBeNull();
});

test('does not link to the profiles of reviewers at micro campsites', async () => {
  await openSection([review(1)], {site: {type: 'microcamping'}});
  expect(await screen.findByRole('button', {name: /Guest 1/})).toBeDisabled();
});

test('renders all rows up to the selected review, so that the list can scroll there', async () => {
  await openList(many, 55);
  await screen.findByText('Review 56', {}, {timeout: 5000});
  expect(screen.queryByText('Review 80')).toBeNull();
});

test('requests each reply above the selected review once', async () => {
  const reply = {id: 'r', text: 'Thank you', originalText: 'Thank you', originalLocale: 'en'};
  const {requests} = await openList([review(1, {replyId: 'r'}), review(2)], 1, {
    getV1ReviewsReplyByReviewId: {body: reply},
  });
  await screen.findByText('Thank you');
  expect(requests('getV1ReviewsReplyByReviewId')).toHaveLength(1);
});

test('stays at the top of the list if the selected review no longer exists', async () => {
  await openList([review(1)], 55);
  expect(await screen.findByText('Review 1')).toBeVisible();
});

test.each([
  ['without reviews', toReviewsResponse([]), 'detail.reviews.empty.text', {}],
  ['that fails', {status: 500}, 'error.general', {}],
  ['that is not on the phone', {}, 'error.connection', {mode: 'OFFLINE'}],
] as const)('shows a message for a list %s', async (_, reviews, text, conditions) => {
  jest.spyOn(console, 'error').mockImplementation();
  await openApp(
    {reviewsModalScreen: ReviewsModalScreen},
    {params: {poiId: 7}, faults: {getV1LocationsReviews: reviews}, ...conditions},
  );
  await screen.findByText(english[text]);
  const notice = screen.queryByText(english['reviews.model.info.message.offline']);
  await waitFor(() => expect(!!notice).toBe('mode' in conditions));
});

test.each([
  [23, 'Today'],
  [24, 'Yesterday'],
  [6 * 24, '6 days ago'],
  [13 * 24, '1 week ago'],
  [20 * 24, '2 weeks ago'],
  [21 * 24, 'May 2027'],
  [-1, 'Today'],
])('formats the date of a review from %i hours ago as %s', (hours, text) => {
  const now = Date.parse('2027-06-12T12:00:00Z');
  jest.spyOn(Date, 'now').mockReturnValueOnce(now);
  const created = new Date(now - hours * 3_600_000).toISOString();
  expect(formatReviewDate(created, createIntl('en', english))).toBe(text);
});
