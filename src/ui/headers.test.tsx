import type {ReactElement} from 'react';
import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native';
import type {NativeStackNavigationOptions} from '@react-navigation/native-stack';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import type {Routes} from '@/core/navigation/routes';
import {Stack} from '@/core/navigation/Stack';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import {CustomNavBackButton, defaultOptions} from './headers';

const onPress = jest.fn();
afterEach(() => onPress.mockClear());

test.each([
  ['calls `onPress`', {onPress, canGoBack: true}, 'accountScreen', 1],
  ['goes back', {canGoBack: true, navigateTo: 'helpScreen'}, 'profileScreen', 0],
  ['opens the route in `navigateTo`', {navigateTo: 'helpScreen'}, 'helpScreen', 0],
  ['does nothing without props', {}, 'accountScreen', 0],
] as const)('the back button %s', (_, props, route, calls) => {
  const getRoute = openAccount(<CustomNavBackButton {...props} />);
  fireEvent.press(screen.getByRole('button', {name: 'Back'}));
  expect(getRoute()).toBe(route);
  expect(onPress).toHaveBeenCalledTimes(calls);
});

test('the default header shows its title, or the text that the screen sets instead', () => {
  const getRoute = openAccount(null, defaultOptions('app.main-menu.account'));
  expect(screen.getByText('Account')).toBeVisible();
  fireEvent.press(screen.getByRole('button', {name: 'Back'}));
  expect(getRoute()).toBe('profileScreen');

  openAccount(null, {...defaultOptions('app.main-menu.account'), headerTitle: 'My own title'});
  expect(screen.getByText('My own title')).toBeVisible();
});

/** Opens one screen above another. Returns a function that names the visible screen. */
function openAccount(content: ReactElement | null, options?: NativeStackNavigationOptions) {
  const navigation = createNavigationContainerRef<Routes>();
  render(
    <IntlProvider locale="en" messages={english}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="profileScreen">{() => null}</Stack.Screen>
          <Stack.Screen name="accountScreen" options={options}>
            {() => content}
          </Stack.Screen>
          <Stack.Screen name="helpScreen">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </IntlProvider>,
  );
  act(() => navigation.navigate('accountScreen'));
  return () => navigation.getCurrentRoute()?.name;
}
