import {createDate} from '@/core/calendarDays';
import {getMonthGrid} from './monthGrid';

test.each([
  ['a Monday', '2027-02-01', '2027-02-01'],
  ['a Wednesday', '2027-09-01', '2027-08-30'],
  ['a Sunday', '2027-08-01', '2027-07-26'],
])('begins with a Monday, also if the first of the month is %s', (_, firstOfMonth, monday) => {
  const days = getMonthGrid(createDate(firstOfMonth));
  expect(days[0]).toBe(monday);
  expect(days.slice(0, 7)).toContain(firstOfMonth);
});
