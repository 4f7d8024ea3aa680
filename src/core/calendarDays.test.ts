import {addDays, createDate, daysBetween, formatDatetoString} from './calendarDays';

it.each([
  ['late in the evening', new Date(2027, 5, 30, 23, 30), '2027-06-30'],
  ['just after midnight, still the day before in UTC', new Date(2027, 6, 5, 0, 30), '2027-07-05'],
  ['a UTC time', '2027-07-05T22:30:00Z', '2027-07-06'],
  ['a string that is already a day', '2027-07-05', '2027-07-05'],
  ['an empty string', '', ''],
])('formats the calendar day in the time zone of the phone: %s', (_, value, day) => {
  expect(formatDatetoString(value)).toBe(day);
});

it('reads a day as midnight in the time zone of the phone', () => {
  expect(createDate('2027-07-01')).toEqual(new Date(2027, 6, 1));
});

it.each([
  ['one night', '2027-07-01', '2027-07-02', 1],
  ['a day of 23 hours', '2027-03-27', '2027-03-29', 2],
  ['a day of 25 hours', '2027-10-30', '2027-11-01', 2],
  ['over New Year', '2027-12-28', '2028-01-03', 6],
  ['with a leap day', '2028-02-28', '2028-03-01', 2],
  ['late arrival, early departure', new Date(2027, 6, 1, 22), new Date(2027, 6, 3, 8), 2],
  ['an end before the start', '2027-07-03', '2027-07-01', -2],
])('counts nights: %s', (_, from, to, nights) => {
  expect(daysBetween(from, to)).toBe(nights);
});

it.each([
  ['when the clock changes', new Date(2027, 2, 27, 14, 15), new Date(2027, 2, 28, 14, 15)],
  ['at the end of the year', new Date(2027, 11, 31, 9), new Date(2028, 0, 1, 9)],
])('adds a day without changing the local time: %s', (_, date, next) => {
  expect(addDays(date, 1)).toEqual(next);
});
