import {createRef, type ReactElement} from 'react';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Modal, Text} from 'react-native';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';
import * as platformFlags from '@/core/platformFlags';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import type {ReactTestInstance} from 'react-test-renderer';
import {ClickOutside} from '../designSystem/ClickOutside';
import {BottomSheet, type BottomSheetHandle} from './BottomSheet';
import {CustomModal, type CustomModalHandle} from './CustomModal';

const renderLayer = (layer: ReactElement) =>
  render(
    <SafeAreaInsetsContext value={{top: 47, bottom: 0, left: 0, right: 0}}>
      <IntlProvider locale="en" messages={english}>
        {layer}
      </IntlProvider>
    </SafeAreaInsetsContext>,
  );

/** Android's back button and the browser's Escape key ask the topmost layer to close. */
const goBack = () => {
  const layers = screen.UNSAFE_getAllByType(Modal).filter(({props}) => props.visible);
  fireEvent(layers.at(-1)!, 'requestClose');
};
const isOpen = (text: string) => !!screen.queryByText(text);

test('the back button closes a sheet first, and then the page below it', () => {
  const page = createRef<CustomModalHandle>();
  const sheet = createRef<BottomSheetHandle>();
  const onChange = jest.fn();
  renderLayer(
    <CustomModal ref={page} aria-label="Page">
      <Text>Page</Text>
      <BottomSheet ref={sheet} title="Dates" onChange={onChange}>
        <Text>Sheet</Text>
      </BottomSheet>
    </CustomModal>,
  );
  expect(isOpen('Page')).toBe(false);
  act(() => page.current?.showModal());
  expect([isOpen('Page'), isOpen('Sheet')]).toEqual([true, false]);
  act(() => sheet.current?.present());
  expect(isOpen('Sheet')).toBe(true);

  goBack();
  expect([isOpen('Page'), isOpen('Sheet')]).toEqual([true, false]);
  expect(onChange).toHaveBeenLastCalledWith(-1);
  goBack();
  expect(isOpen('Page')).toBe(false);
});

test.each([
  ['Android', true, 57],
  ['an iPhone', false, 47],
])('a page keeps clear of the status bar on %s', (_, isAndroid, paddingTop) => {
  jest.replaceProperty(platformFlags, 'IS_ANDROID', isAndroid);
  const page = createRef<CustomModalHandle>();
  renderLayer(<CustomModal ref={page} aria-label="Page" containerStyle={{paddingTop: 1}} />);
  act(() => page.current?.showModal());
  expect(screen.UNSAFE_getAllByType('View' as never)[0]).toHaveStyle({paddingTop});
});

test('a press outside the content closes a transparent layer, a press inside does not', () => {
  const onClose = jest.fn();
  renderLayer(
    <ClickOutside visible onClose={onClose} backdropClassName="backdrop">
      <Text>Content</Text>
    </ClickOutside>,
  );
  fireEvent.press(screen.getByText('Content'));
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.press(screen.root.children[0] as ReactTestInstance);
  expect(onClose).toHaveBeenCalledTimes(1);
  goBack();
  expect(onClose).toHaveBeenCalledTimes(2);
});
