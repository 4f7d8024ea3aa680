import {fireEvent, render, screen} from '@testing-library/react-native';
import * as platformFlags from '@/core/platformFlags';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import {Select} from './Select';

const mockLogEvent = jest.fn();
jest.mock('@/services/analytics/useAnalytics', () => ({
  useAnalytics: () => ({logEvent: mockLogEvent}),
}));
// Replace the native controls, so that the tests can fire their events.
jest.mock('./DropDown', () => ({DropDown: 'DropDown'}));
jest.mock('./Wheel', () => ({Wheel: 'Wheel'}));

const items = [
  {type: 'DISTANCE', label: 'poi.sort.distance', value: {sortBy: 'distance'}},
  {type: 'price', label: 'poi.sort.price', value: {sortBy: 'price'}},
  {type: 'mine', label: 'poi.sort.price', isLocalized: true, value: {sortBy: 'mine'}},
];
const onChange = jest.fn();
afterEach(() => jest.clearAllMocks());

const select = (initialSort?: string) => (
  <IntlProvider locale="en" messages={english}>
    <Select items={items} initialSort={initialSort} onChange={onChange} />
  </IntlProvider>
);
const renderOn = (system: 'android' | 'ios') => {
  jest.replaceProperty(platformFlags, 'IS_IOS', system === 'ios');
  jest.replaceProperty(platformFlags, 'IS_ANDROID', system === 'android');
  return render(select());
};
const shown = (text: string) => screen.getByText(text, {includeHiddenElements: true});
const control = (name: 'DropDown' | 'Wheel') => screen.UNSAFE_getByType(name as never);
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', {name}));

test('Android reports each choice immediately', () => {
  renderOn('android');
  fireEvent(control('DropDown'), 'open');
  expect(mockLogEvent.mock.calls).toEqual([['open_sort_change', {}]]);
  fireEvent(control('DropDown'), 'pick', 'price');
  fireEvent(control('DropDown'), 'pick', 'mine');
  expect(onChange.mock.calls).toEqual([[{sortBy: 'price'}], [{sortBy: 'mine'}]]);
  expect(shown('poi.sort.price')).toBeTruthy();
});

test('iOS reports the choice after Done, and discards it after Cancel', () => {
  renderOn('ios');
  press('Sort by, Distance');
  fireEvent(control('Wheel'), 'pick', 'price');
  press('Cancel');
  expect(onChange).not.toHaveBeenCalled();

  press('Sort by, Distance');
  press('Done');
  expect(onChange).toHaveBeenLastCalledWith({sortBy: 'distance'});

  press('Sort by, Distance');
  fireEvent(control('Wheel'), 'pick', 'price');
  press('Done');
  expect(onChange).toHaveBeenLastCalledWith({sortBy: 'price'});
  expect(onChange).toHaveBeenCalledTimes(2);
  expect(shown('Price')).toBeTruthy();
  expect(mockLogEvent).toHaveBeenCalledTimes(3);
});

test('a new `initialSort` replaces the choice', () => {
  const {rerender} = renderOn('android');
  fireEvent(control('DropDown'), 'pick', 'mine');
  rerender(select('price'));
  expect(shown('Price')).toBeTruthy();
  expect(onChange).toHaveBeenCalledTimes(1);
});
