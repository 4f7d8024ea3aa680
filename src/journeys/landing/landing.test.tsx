import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {findFocusedRoute, type NavigationState, type PartialState} from '@react-navigation/native';
import {act, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import type {Routes} from '@/core/navigation/routes';
import {Stack} from '@/core/navigation/Stack';
import {CreateJourneyLoadingScreen} from './CreateJourneyLoadingScreen';
import {JourneyDetailsLoadingScreen} from './JourneyDetailsLoadingScreen';

const Page = () => null;
const Journeys = () => (
  <Stack.Navigator>
    <Stack.Screen name="journeysOverviewScreen" component={Page} />
    <Stack.Screen name="journeyDetailsScreen" component={Page} />
    <Stack.Screen name="createJourneyScreen" component={Page} />
    <Stack.Screen name="createJourneyLoadingScreen" component={CreateJourneyLoadingScreen} />
    <Stack.Screen name="journeyDetailsLoadingScreen" component={JourneyDetailsLoadingScreen} />
  </Stack.Navigator>
);
const Tab = createBottomTabNavigator<Routes>();
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="mainSearchPage" component={Page} />
    <Tab.Screen name="journeysNavigator" component={Journeys} />
  </Tab.Navigator>
);

/** Opens only this screen in the journeys tab, like a deep link that starts the app. */
async function open(name: string) {
  const app = await openApp({tabbarNavigator: Tabs, privacyPermissionRequestScreen: Page});
  const tab = {name: 'journeysNavigator', state: {routes: [{name}]}};
  act(() =>
    app.navigation.resetRoot({routes: [{name: 'tabbarNavigator', state: {routes: [tab]}}]}),
  );
  return app;
}

/** The nested routes of each root screen, such as "tabs > journeys > overview + journey". */
const outline = (state?: NavigationState | PartialState<NavigationState>): string[] =>
  (state?.routes ?? []).map(({name, state: inner}) => {
    if (!inner) return name;
    const shown = inner.type === 'tab' ? [outline(inner)[inner.index ?? 0]] : outline(inner);
    return `${name} > ${shown.join(' + ')}`;
  });

test('opens above the search and below the consent screen if a link starts the app', async () => {
  const {navigation} = await open('createJourneyLoadingScreen');
  act(() => navigation.navigate('privacyPermissionRequestScreen'));
  await waitFor(() =>
    expect(outline(navigation.getRootState())).toEqual([
      'tabbarNavigator > mainSearchPage',
      'tabbarNavigator > journeysNavigator > journeysOverviewScreen + createJourneyScreen',
      'privacyPermissionRequestScreen',
    ]),
  );
});

test('replaces the open journey if a link is opened in the running app', async () => {
  const {navigation} = await open('createJourneyScreen');
  const params = {username: 'anna', slug: 'along-the-loire-12'};
  act(() => navigation.navigate('journeyDetailsLoadingScreen', params));
  await waitFor(() =>
    expect(outline(navigation.getRootState())).toEqual([
      'tabbarNavigator > journeysNavigator > journeysOverviewScreen + journeyDetailsScreen',
    ]),
  );
  expect(findFocusedRoute(navigation.getRootState()!)).toMatchObject({params});
});
