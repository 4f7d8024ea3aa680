import {createRef} from 'react';
import {fireEvent, render, screen} from '@testing-library/react-native';
import type {TextInput} from 'react-native';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import {InputField} from './InputField';

const show = (field: React.ReactElement) =>
  render(
    <IntlProvider locale="en" messages={english}>
      {field}
    </IntlProvider>,
  );

it.each([
  ['its placeholder', undefined, 'Place'],
  ['no placeholder for an empty text', '', ''],
  ['its text', 'Lake Constance', 'Lake Constance'],
])('is a button that shows %s', (_, value, shown) => {
  const onPress = jest.fn();
  show(<InputField placeholder="Place" value={value} onPress={onPress} />);
  fireEvent.press(screen.getByText(shown));
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('can be edited, focused and cleared', () => {
  const input = createRef<TextInput>();
  const onChangeText = jest.fn();
  const onPressClear = jest.fn();
  const field = {ref: input, isEditable: true, clearButton: true, onChangeText, onPressClear};
  const {rerender} = show(<InputField {...field} value="" />);
  fireEvent.changeText(screen.getByPlaceholderText('Search'), 'mün');
  expect(onChangeText).toHaveBeenCalledWith('mün');
  expect(input.current).toHaveProperty('focus');
  expect(screen.queryByRole('button', {name: 'Clear'})).toBeNull();
  rerender(
    <IntlProvider locale="en" messages={english}>
      <InputField {...field} value="mün" />
    </IntlProvider>,
  );
  fireEvent.press(screen.getByRole('button', {name: 'Clear'}));
  expect(onPressClear).toHaveBeenCalledTimes(1);
});
