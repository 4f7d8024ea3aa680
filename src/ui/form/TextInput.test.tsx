import {fireEvent, render, screen} from '@testing-library/react-native';
import {IntlProvider} from '@/i18n/IntlProvider';
import messages from '@/i18n/messages/en';
import {IconSet} from '../IconSet';
import {PasswordInput} from './PasswordInput';
import {TextInput} from './TextInput';

const open = (field: React.ReactElement) =>
  render(field, {
    wrapper: ({children}) => (
      <IntlProvider locale="en" messages={messages}>
        {children}
      </IntlProvider>
    ),
  });

it('shows the number of characters, and a clear button once there is text', () => {
  const onClear = jest.fn();
  const field = (value: string) => (
    <TextInput value={value} maxLength={60} rightIcon={IconSet.UIBig.Search} onClear={onClear} />
  );
  const {rerender} = open(field(''));
  expect(screen.getByText('0 / 60')).toBeVisible();
  expect(screen.queryByRole('button')).toBeNull();
  rerender(field('Lake'));
  expect(screen.getByText('4 / 60')).toBeVisible();
  fireEvent.press(screen.getByRole('button', {name: 'Clear'}));
  expect(onClear).toHaveBeenCalled();
});

it('shows a password on request', () => {
  open(<PasswordInput value="Summer-1" />);
  const field = screen.getByDisplayValue('Summer-1');
  expect(field).toHaveProp('secureTextEntry', true);
  fireEvent.press(screen.getByRole('button', {name: 'Show password'}));
  expect(field).toHaveProp('secureTextEntry', false);
  fireEvent.press(screen.getByRole('button', {name: 'Hide password'}));
  expect(field).toHaveProp('secureTextEntry', true);
});
