import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {getFocusedRouteNameFromRoute} from '@react-navigation/native';
import {StyleSheet} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isNonProductionBuild} from '@/core/configRegistry';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {Icon, type IconName} from '@/ui/Icon';
import {fonts} from '@/ui/theme/palette';
import {scaleDownToFit} from '@/ui/theme/scale';
import {DeferredScreen} from './DeferredScreen';
import {SearchStackNavigator} from './SearchStackNavigator';

const Tab = createBottomTabNavigator<Routes>();

/** The five areas of the app. */
export function TabbarNavigator() {
  const {formatMessage} = useIntl();
  const {bottom} = useSafeAreaInsets();
  const bar = {
    height: 60 + bottom,
    backgroundColor: 'white',
    borderTopWidth: 0,
    elevation: 0,
    boxShadow: '0 -4px 16px rgba(0, 23, 26, 0.1)',
  };
  const button = (titleId: MessageId, icon: IconName, testLabel: string) => ({
    title: formatMessage(titleId),
    tabBarIcon: ({color}: {color: string}) => <Icon name={icon} fill={color} />,
    tabBarAccessibilityLabel: isNonProductionBuild() ? testLabel : undefined,
  });
  return (
    <Tab.Navigator
      screenOptions={({route, navigation}) => ({
        headerShown: false,
        tabBarActiveTintColor: '#18a95d',
        tabBarInactiveTintColor: '#767676',
        tabBarLabelPosition: 'below-icon',
        // Larger names would not fit beside each other.
        tabBarAllowFontScaling: false,
        tabBarItemStyle: styles.item,
        tabBarLabelStyle: [styles.label, navigation.isFocused() && styles.focusedLabel],
        tabBarStyle: routesWithoutBar.includes(getFocusedRouteNameFromRoute(route) ?? '')
          ? {display: 'none'}
          : bar,
      })}
    >
      <Tab.Screen
        name={NAVIGATORS.mainSearch}
        component={SearchStackNavigator}
        options={button('app.tab-nav.search', 'search', 'Tabbar-Search')}
      />
      <Tab.Screen
        name={NAVIGATORS.journeys}
        component={DeferredScreen}
        options={button('journeys.title', 'routes', 'Tabbar-Journeys')}
      />
      <Tab.Screen
        name={NAVIGATORS.tripPlanner}
        component={DeferredScreen}
        options={button('home.overview.tabs.routeplanner', 'suitcase', 'Tabbar-TripPlanner')}
      />
      <Tab.Screen
        name={NAVIGATORS.favourites}
        component={DeferredScreen}
        options={button('app.tab-nav.favorites', 'heart', 'Tabbar-Favourites')}
      />
      <Tab.Screen
        name={SCREENS.rootMenu}
        component={DeferredScreen}
        options={button('app.main-menu.account', 'myAccount', 'Tabbar-Account')}
      />
    </Tab.Navigator>
  );
}

/** Pages of the tabs that take the whole screen. */
const routesWithoutBar: readonly string[] = [
  NAVIGATORS.filters,
  NAVIGATORS.addReview,
  NAVIGATORS.addPhotos,
  SCREENS.unavailableOffline,
  SCREENS.webView,
  SCREENS.journeyDetails,
  SCREENS.journeyMapPreview,
  SCREENS.editJourney,
  SCREENS.editJourneyDestinations,
  SCREENS.editJourneyActivity,
  SCREENS.createJourney,
  SCREENS.createJourneyDiscover,
  SCREENS.journeyRouteOptions,
  SCREENS.createJourneyDetails,
  SCREENS.journeysOverviewFilters,
];

const styles = StyleSheet.create({
  item: {paddingTop: 2},
  label: {
    fontFamily: fonts.radioCanada,
    fontWeight: '400',
    fontSize: scaleDownToFit(12),
    // The German label "Routenplaner" is wider than the space inside its tab.
    marginHorizontal: -8,
    maxWidth: '130%',
  },
  focusedLabel: {fontWeight: '600'},
});
