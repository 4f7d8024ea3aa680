import type {ReactElement} from 'react';
import {fireEvent, render, screen} from '@testing-library/react-native';
import type {LocationResponse} from '@/api/apiV2/types.gen';
import {IntlProvider} from '@/i18n/IntlProvider';
import messages from '@/i18n/messages/en';
import {AboutUsRow} from './AboutUsRow';
import {AvailabilityAndStatus} from './AvailabilityAndStatus';
import {ReviewHeaderSummary} from './ReviewHeaderSummary';

const show = (element: ReactElement) =>
  render(
    <IntlProvider locale="en" messages={messages}>
      {element}
    </IntlProvider>,
  );

describe('the host’s introduction', () => {
  const open = jest.fn();
  const showHost = (host: Pick<LocationResponse, 'isClaimed' | 'aboutUs'>) =>
    show(
      <AboutUsRow
        poiV2={{media: [], ...host} as unknown as LocationResponse}
        handleReadMorePressed={open}
      />,
    );
  const words = (count: number) => Array.from({length: count}, (_, i) => `w${i + 1}`).join(' ');

  it('is shown completely up to 20 words', () => {
    showHost({isClaimed: true, aboutUs: {en: words(20)}});
    expect(screen.getByText(words(20))).toBeTruthy();
    expect(screen.queryByRole('link')).toBeNull();
  });

  it('is truncated after 20 words, with a link to the full text', () => {
    showHost({isClaimed: true, aboutUs: {en: words(21)}});
    expect(screen.root).toHaveTextContent(`Your host${words(20)}... Read more >`);
    fireEvent.press(screen.getByRole('link'));
    expect(open).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['only in another language', {isClaimed: true, aboutUs: {de: 'Hallo'}}],
    ['on the page of an unclaimed site', {isClaimed: false, aboutUs: {en: 'Hello'}}],
  ])('is hidden: %s', (_, host) => {
    showHost(host);
    expect(screen.toJSON()).toBeNull();
  });
});

it.each([
  ['a number of pitches, but no seasons', 13, [], '13•Season unknown'],
  ['an unknown number of pitches', 999, [], 'Unknown•Season unknown'],
  ['no number of pitches', null, [], 'Unknown•Season unknown'],
  ['open in summer', 0, [{startDate: '1970-04-01', endDate: '1970-10-31'}], '0•Open'],
  ['open in winter', 5, [{dateFrom: '1970-11-01', dateTo: '1971-03-31'}], '5•Closed today'],
  [
    'open in both seasons',
    5,
    [
      {startDate: '1970-11-01', endDate: '1971-03-31'},
      {startDate: '1970-04-01', endDate: '1970-10-31'},
    ],
    '5•Open',
  ],
])(
  'shows the number of pitches and the opening status in July: %s',
  (_, maxDuvivoVavod, prices, text) => {
    jest.useFakeTimers({now: new Date(2030, 6, 10, 23, 30)});
    show(<AvailabilityAndStatus prices={prices} maxDuvivoVavod={maxDuvivoVavod} />);
    expect(screen.root).toHaveTextContent(text);
    jest.useRealTimers();
  },
);

it.each([
  [4.4, 47, '4.4 47 reviews'],
  [5, 1, '5 1 review'],
  [4, 0, 'No reviews yet'],
])('shows a rating of %d with %d reviews', (rating, reviewsCount, text) => {
  show(
    <ReviewHeaderSummary
      ratingOverall={rating}
      ratingPercentage={rating * 20}
      reviewsCount={reviewsCount}
    />,
  );
  expect(screen.root).toHaveTextContent(text);
});
