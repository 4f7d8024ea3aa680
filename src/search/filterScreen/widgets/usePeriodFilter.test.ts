import {renderHook} from '@testing-library/react-native';
import {getEncodedValue} from '@/locations/prices/travelPeriod';
import {usePeriodFilter} from './usePeriodFilter';

type Control = ReturnType<typeof usePeriodFilter>;

const july = (day: number) => new Date(2027, 6, day, 12);
const encode = (from: number, to: number) =>
  getEncodedValue({fromDate: july(from), toDate: july(to)});
const filter = {field: 'filters.price.date', type: 'period'};

const getReportedPeriods = (value: string | undefined, action: (control: Control) => void) => {
  const onChange = jest.fn();
  action(renderHook(() => usePeriodFilter({value, onChange, filter})).result.current);
  return onChange.mock.calls.map(([, text]) => text);
};

afterEach(() => jest.useRealTimers());

it.each<[string, (control: Control) => void, (string | undefined)[]]>([
  ['a later arrival', (control) => control.onChangeFromDate(july(2)), [encode(2, 3)]],
  [
    'an arrival after the departure',
    (control) => control.onChangeFromDate(july(5)),
    [encode(5, 6)],
  ],
  [
    'an arrival on the day of departure',
    (control) => control.onChangeFromDate(july(3)),
    [encode(3, 4)],
  ],
  ['a departure before the arrival', (control) => control.onChangeToDate(july(0)), [encode(-1, 0)]],
  ['the same arrival', (control) => control.onChangeFromDate(july(1)), []],
  ['switching off', (control) => control.onToggle(), [undefined]],
])('keeps the departure after the arrival: %s', (_, action, texts) => {
  expect(getReportedPeriods(encode(1, 3), action)).toEqual(texts);
});

it('starts with tonight when switched on, and ignores date changes while it is off', () => {
  jest.useFakeTimers({now: july(1)});
  expect(getReportedPeriods(undefined, (control) => control.onToggle())).toEqual([encode(1, 2)]);
  expect(getReportedPeriods(undefined, (control) => control.onChangeToDate(july(9)))).toEqual([]);
});
