import {Text} from 'react-native';
import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native';
import {act, render, screen} from '@testing-library/react-native';
import {Environment, set} from '@/core/configRegistry';
import type {Routes} from '@/core/navigation/routes';
import {ScreenTableProvider} from '@/core/navigation/screenTable';
import {Stack} from '@/core/navigation/Stack';
import {TabbarNavigator} from './TabbarNavigator';
import {tabs} from './tabs';

afterEach(() => set('ENVIRONMENT', Environment.TEST));

test('hides the tab bar while a page in a tab takes the whole screen', () => {
  const navigation = createNavigationContainerRef<Routes>();
  render(
    <NavigationContainer ref={navigation}>
      <Tabs />
    </NavigationContainer>,
  );
  const [tab] = screen.getAllByRole('tab');
  expect(tab).toBeVisible();
  act(() => navigation.navigate('filtersNavigator'));
  expect(tab).not.toBeVisible();
  act(() => navigation.goBack());
  expect(tab).toBeVisible();
});

const SearchStack = () => (
  <Stack.Navigator>
    <Stack.Screen name="rootSearchPage">{() => <Text>Map</Text>}</Stack.Screen>
    <Stack.Screen name="filtersNavigator">{() => <Text>Filters</Text>}</Stack.Screen>
  </Stack.Navigator>
);

const pages = Object.fromEntries(tabs.map(({name}) => [name, () => <Text>{name}</Text>]));
const Tabs = () => (
  <ScreenTableProvider value={{...pages, mainSearchPage: SearchStack}}>
    <TabbarNavigator />
  </ScreenTableProvider>
);

test.each([
  [Environment.TEST, 5],
  [Environment.PRODUCTION, 0],
])('has labels for test tools only outside of production: %s, %d', (flavour, count) => {
  set('ENVIRONMENT', flavour);
  render(
    <NavigationContainer>
      <Tabs />
    </NavigationContainer>,
  );
  expect(screen.queryAllByLabelText(/^Tabbar-/)).toHaveLength(count);
});
