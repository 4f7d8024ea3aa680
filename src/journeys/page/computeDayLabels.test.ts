import {createIntl} from '@/i18n/IntlProvider';
import messages from '@/i18n/messages/en';
import {computeDayLabels} from './computeDayLabels';

test('counts 0 nights as one day', () => {
  const stops = [2, 0, 3, undefined, 2.7].map((nights) => ({nights}));
  expect(computeDayLabels(stops, createIntl('en', messages).formatMessage)).toEqual([
    'Days 1 to 2',
    'Day 3',
    'Days 4 to 6',
    'Day 7',
    'Days 8 to 9',
  ]);
});
