import {fireEvent, render, screen} from '@testing-library/react-native';
import {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import * as platformFlags from '@/core/platformFlags';
import {DateField} from './DateField';

const may = new Date(2027, 4, 1);
const june = new Date(2027, 5, 1);
const onChange = jest.fn();
afterEach(() => jest.clearAllMocks());

const open = (isIos: boolean) => {
  jest.replaceProperty(platformFlags, 'IS_IOS', isIos);
  const texts = {title: 'Select date', cancel: 'Cancel', confirm: 'Confirm'};
  render(
    <DateField label="From" formattedValue="1 May" value={may} onChange={onChange} texts={texts} />,
  );
  press('From, 1 May');
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));

test.each([
  ['set', [[june]]],
  ['dismissed', []],
] as const)('Android’s dialog that ends as "%s" reports %j', (type, reports) => {
  open(false);
  const {value, onChange: end} = jest.mocked(DateTimePickerAndroid.open).mock.lastCall![0];
  expect(value).toBe(may);
  end!({type, nativeEvent: {timestamp: 0, utcOffset: 0}}, june);
  expect(onChange.mock.calls).toEqual(reports);
});

test.each([
  ['Confirm', [[june]]],
  ['Cancel', []],
])('the iOS picker that is closed with "%s" reports %j', (button, reports) => {
  open(true);
  fireEvent(screen.UNSAFE_getByType('DateTimePicker' as never), 'change', {}, june);
  expect(onChange).not.toHaveBeenCalled();
  press(button);
  expect(onChange.mock.calls).toEqual(reports);
});
