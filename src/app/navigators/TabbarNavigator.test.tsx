import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native';
import {act, render, screen} from '@testing-library/react-native';
import {Environment, set} from '@/core/configRegistry';
import type {Routes} from '@/core/navigation/routes';
import {TabbarNavigator} from './TabbarNavigator';

jest.mock('@/search/RootMainSearchPage', () => ({RootMainSearchPage: () => null}));
jest.mock('./deferredScreens', () => ({deferredScreens: {filtersNavigator: () => null}}));

afterEach(() => set('ENVIRONMENT', Environment.TEST));

test('hides the tab bar while a page in a tab takes the whole screen', () => {
  const navigation = createNavigationContainerRef<Routes>();
  render(
    <NavigationContainer ref={navigation}>
      <TabbarNavigator />
    </NavigationContainer>,
  );
  const [tab] = screen.getAllByRole('tab');
  expect(tab).toBeVisible();
  act(() => navigation.navigate('filtersNavigator'));
  expect(tab).not.toBeVisible();
  act(() => navigation.goBack());
  expect(tab).toBeVisible();
});

test.each([
  [Environment.TEST, 5],
  [Environment.PRODUCTION, 0],
])('has labels for test tools only outside of production: %s, %d', (flavour, count) => {
  set('ENVIRONMENT', flavour);
  render(
    <NavigationContainer>
      <TabbarNavigator />
    </NavigationContainer>,
  );
  expect(screen.queryAllByLabelText(/^Tabbar-/)).toHaveLength(count);
});
