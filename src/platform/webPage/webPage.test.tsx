import {useEffect, useImperativeHandle, type ComponentProps, type Ref} from 'react';
import {act, render} from '@testing-library/react-native';
import {WebView} from 'react-native-webview';

jest.mock('react-native-webview', () => ({WebView: jest.fn()}));
const {WebPage} = jest.requireActual<typeof import('./index')>('./index');

const reload = jest.fn();
/** Called for each new web view, which loads the first page. */
const start = jest.fn();
jest.mocked(WebView as unknown as jest.Mock).mockImplementation(({ref}: {ref: Ref<object>}) => {
  useImperativeHandle(ref, () => ({reload}));
  useEffect(start, []);
  return null;
});
const view = () =>
  (WebView as unknown as jest.Mock).mock.lastCall![0] as ComponentProps<typeof WebView>;

beforeEach(() => {
  jest.clearAllMocks();
  render(<WebPage url="https://pay.example" loading={<></>} renderFailure={() => <></>} />);
});

it('reloads a page that iOS has ended, but never sends a form again', () => {
  const load = (navigationType: string) => {
    let isAllowed: boolean | undefined;
    act(() => {
      isAllowed = view().onShouldStartLoadWithRequest!({navigationType} as never);
    });
    return isAllowed;
  };
  view().onContentProcessDidTerminate!({} as never);
  expect(reload).toHaveBeenCalledTimes(1);
  expect(load('reload')).toBe(true);
  expect(start).toHaveBeenCalledTimes(1);
  expect(load('formresubmit')).toBe(false);
  expect(start).toHaveBeenCalledTimes(2);
});

it('starts with the first page again if Android has ended the page', () => {
  act(() => view().onRenderProcessGone!({} as never));
  expect(start).toHaveBeenCalledTimes(2);
});
