import {fireEvent, render, screen} from '@testing-library/react-native';
import * as platformFlags from '@/core/platformFlags';
import {Select} from './Select';

// Stubs for the system's controls. The tests choose an item through them.
jest.mock('../pickers/DropDown', () => ({DropDown: 'DropDown'}));
jest.mock('../pickers/Wheel', () => ({Wheel: 'Wheel'}));

const items = [
  {key: '0', label: 'No preference'},
  {key: '1', label: '1 day'},
];
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));
const pick = (control: 'DropDown' | 'Wheel', key: string) =>
  fireEvent(screen.UNSAFE_getByType(control as never), 'pick', key);

it.each<[string, 'android' | 'ios', () => void, string[]]>([
  ['on Android immediately', 'android', () => pick('DropDown', '1'), ['1']],
  ['on Android, but not for the selected item', 'android', () => pick('DropDown', '0'), []],
  [
    'on iOS after "Done"',
    'ios',
    () => {
      pick('Wheel', '1');
      press('general.button.done');
    },
    ['1'],
  ],
  ['on iOS, but not if nothing was changed', 'ios', () => press('general.button.done'), []],
  [
    'on iOS, but not after "Cancel"',
    'ios',
    () => {
      pick('Wheel', '1');
      press('general.button.cancel');
    },
    [],
  ],
])('calls onChange %s', (_, os, choose, reports) => {
  jest.replaceProperty(platformFlags, 'IS_IOS', os === 'ios');
  jest.replaceProperty(platformFlags, 'IS_ANDROID', os === 'android');
  const onChange = jest.fn();
  render(<Select label="Maximum stay" items={items} selected="0" onChange={onChange} />);
  if (os === 'ios') press('Maximum stay, No preference');
  choose();
  expect(onChange.mock.calls.flat()).toEqual(reports);
});
