import {getCurrentPriceByDate, type PriceRecord} from './prices';

const season = (dateFrom: string, dateTo: string, price: number | null): PriceRecord => ({
  dateFrom: `1970-${dateFrom}`,
  dateTo: `${dateTo < dateFrom ? 1971 : 1970}-${dateTo}`,
  price,
});
const summer = season('04-01', '10-31', 20);
const winter = season('11-01', '03-31', 12);
const wholeYear = season('01-01', '12-31', 15);

it.each<[string, PriceRecord[], [string, string], boolean, number | number[] | null | undefined]>([
  ['no prices', [], ['2027-07-10', '2027-07-12'], false, undefined],
  ['in the season', [summer], ['2027-07-10', '2027-07-12'], true, 20],
  ['closed', [summer], ['2027-12-10', '2027-12-12'], false, 20],
  ['closed over New Year', [summer], ['2027-12-28', '2028-01-03'], false, 20],
  ['closed in the first night', [summer], ['2027-03-31', '2027-04-02'], false, 20],
  ['departure when the season has ended', [summer], ['2027-10-30', '2027-11-01'], true, 20],
  ['two seasons: the first night', [summer, winter], ['2027-10-30', '2027-11-03'], true, 20],
  ['more than a year', [summer, winter], ['2027-03-01', '2028-06-01'], true, 12],
  [
    'closed between two seasons',
    [season('05-01', '05-31', 9), season('06-02', '09-30', 20)],
    ['2027-05-30', '2027-06-03'],
    false,
    [9, 20],
  ],
  [
    'closed, several seasons',
    [summer, season('12-01', '12-31', 9)],
    ['2027-11-10', '2027-11-12'],
    false,
    [9, 20],
  ],
  [
    'the longer of two seasons',
    [season('07-01', '08-31', 30), wholeYear],
    ['2027-07-10', '2027-07-12'],
    true,
    15,
  ],
  [
    'a winter that is longer than a summer',
    [season('02-01', '02-28', 9), winter],
    ['2027-02-10', '2027-02-12'],
    true,
    12,
  ],
  ['New Year in one winter', [summer, winter], ['2027-12-28', '2028-01-03'], true, 12],
  [
    'New Year in two seasons: the first night',
    [season('01-01', '04-30', 8), season('10-01', '12-31', 11)],
    ['2027-12-28', '2028-01-03'],
    true,
    11,
  ],
  [
    'closed during a part of the stay at New Year',
    [season('10-01', '12-31', 11)],
    ['2027-12-28', '2028-01-03'],
    false,
    11,
  ],
  ['29 February', [season('01-01', '02-28', 7)], ['2028-02-28', '2028-02-29'], true, 7],
  [
    'open, with an unknown price',
    [season('04-01', '10-31', null)],
    ['2027-07-10', '2027-07-12'],
    true,
    null,
  ],
  [
    'closed, without unknown prices in the range',
    [season('04-01', '04-30', null), season('05-01', '05-31', 14), season('06-01', '06-30', 18)],
    ['2027-12-10', '2027-12-12'],
    false,
    [14, 18],
  ],
  [
    'a site without prices, from the phone',
    [{dateFrom: '', dateTo: '', price: null}],
    ['2027-07-10', '2027-07-12'],
    false,
    null,
  ],
  [
    'a price with the field names of API v1',
    [{startDate: '2027-07-01', endDate: '2027-07-31', totalPrice: 25}],
    ['2027-07-10', '2027-07-12'],
    true,
    25,
  ],
])('finds the price of a stay: %s', (_, prices, [fromDate, toDate], isOpen, price) => {
  const choice = getCurrentPriceByDate(prices, {fromDate, toDate});
  expect(choice?.isOpen ?? false).toBe(isOpen);
  expect(choice && 'min' in choice ? [choice.min.price, choice.max.price] : choice?.price).toEqual(
    price,
  );
});
