import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {IntlProvider} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import messages from '@/i18n/messages/en';
import {toast, ToastHost, type ToastOptions} from './toast';

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <IntlProvider locale="en" messages={messages}>
      <ToastHost />
    </IntlProvider>,
  );
});
afterEach(() => {
  act(toast.hide);
  jest.useRealTimers();
});

const show = (options: ToastOptions) => act(() => toast.show(options));
const wait = (time: number) =>
  act(() => {
    jest.advanceTimersByTime(time);
  });

it.each<[ToastOptions, string]>([
  [{type: 'TarvioToastType', text1: 'error.general'}, messages['error.general']],
  [{type: 'TarvioToastType', text1: dynamicId('Off {grayWifiIcon}, on')}, 'Off , on'],
  [{type: 'TarvioToastType'}, ''],
  [{type: 'LocalizedTarvioToastType', text1: 'error.general {x}'}, 'error.general {x}'],
  [{type: 'error', text1: 'Not saved', text2: 'Try again'}, 'Not savedTry again'],
  [{text1: 'Copied'}, 'Copied'],
])('shows %j', (options, text) => {
  show(options);
  expect(screen.root).toHaveTextContent(text);
});

it('shows only the latest toast, and hides it after a few seconds', () => {
  show({text1: 'First'});
  wait(3000);
  show({text1: 'Second'});
  wait(3000);
  expect(screen.root).toHaveTextContent('Second');
  wait(2000);
  expect(screen.root).toHaveTextContent('');
});

it('stays until it is closed if `autoHide` is false', () => {
  show({text1: 'Stay', autoHide: false});
  wait(60_000);
  fireEvent.press(screen.getByRole('button', {name: messages['general.button.close']}));
  expect(screen.queryByText('Stay')).toBeNull();
});
