import {isInSeason} from './isInSeason';

it.each([
  ['summer', '1970-04-01', '1970-10-31', {open: ['04-01', '10-31'], closed: ['03-31', '11-01']}],
  ['winter', '2025-11-01', '2026-03-31', {open: ['11-01', '03-31'], closed: ['04-01', '10-31']}],
  [
    'winter, with both dates in the same year',
    '1970-11-01',
    '1970-03-31',
    {open: ['01-10'], closed: ['07-10']},
  ],
  ['from a leap day on', '2028-02-29', '2028-05-31', {open: ['03-01'], closed: ['02-28']}],
  ['until a leap day', '2027-03-01', '2028-02-29', {open: ['07-10'], closed: []}],
  ['from April to April', '1970-04-01', '1971-04-01', {open: ['01-10', '07-10'], closed: []}],
  ['without an end', '1970-04-01', null, {open: [], closed: ['04-01', '07-10']}],
])('returns whether a site is open on a day of any year: %s', (_, start, end, {open, closed}) => {
  const isOpenOn = (day: string) => isInSeason(`2030-${day}`, start, end);
  expect(open.filter((day) => !isOpenOn(day))).toEqual([]);
  expect(closed.filter(isOpenOn)).toEqual([]);
});

it('includes the evening of the last day', () => {
  expect(isInSeason(new Date(2030, 9, 31, 23, 30), '1970-04-01', '1970-10-31')).toBe(true);
  expect(isInSeason(new Date(2030, 10, 1, 0, 30), '1970-04-01', '1970-10-31')).toBe(false);
});
