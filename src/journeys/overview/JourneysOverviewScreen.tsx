import {View} from 'react-native';
import {createMaterialTopTabNavigator} from '@react-navigation/material-top-tabs';
import {useRoute, type RouteProp} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {Routes} from '@/core/navigation/routes';
import {useIntl} from '@/i18n/IntlProvider';
import {TopTabPage} from '@/ui/tabs/TopTabPage';
import {topTabOptions} from '@/ui/tabs/topTabOptions';
import {colors} from '@/ui/theme/tokens';
import {CreateJourneyButton} from './CreateJourneyButton';
import {DiscoverJourneysTab} from './DiscoverJourneysTab';
import {MyJourneysTab} from './MyJourneysTab';
import {useCollapsedLabel, type OverviewTab} from './useCollapsedLabel';

/** One tab with the journeys of all travellers, and one with the user's own. */
export function JourneysOverviewScreen() {
  const {params} = useRoute<RouteProp<Routes, 'journeysOverviewScreen'>>();
  const initialTab = params?.tab === 'my' ? 'myJourneys' : 'discoverJourneys';
  // The key remounts the tabs if a deep link asks for another one.
  return <Overview key={initialTab} initialTab={initialTab} params={params} />;
}

const Tabs = createMaterialTopTabNavigator<Record<OverviewTab, undefined>>();

type Props = {initialTab: OverviewTab; params: Routes['journeysOverviewScreen']};

function Overview({initialTab, params}: Props) {
  const {formatMessage} = useIntl();
  const {top} = useSafeAreaInsets();
  const {activeTab, setActiveTab, isCollapsed, onScroll} = useCollapsedLabel(initialTab);
  return (
    <View className="flex-1">
      <Tabs.Navigator
        initialRouteName={initialTab}
        screenOptions={{
          ...topTabOptions,
          tabBarStyle: [topTabOptions.tabBarStyle, {paddingTop: top}],
          sceneStyle: {backgroundColor: colors['ui-surface-container']},
        }}
        screenListeners={{
          state: ({data: {state}}) => setActiveTab(state.routes[state.index]!.name),
        }}
      >
        <Tabs.Screen
          name="discoverJourneys"
          options={{title: formatMessage('journeys.tabs.discover')}}
        >
          {() => (
            <TopTabPage>
              <DiscoverJourneysTab
                deeplinkParams={params}
                onScroll={activeTab === 'discoverJourneys' ? onScroll : undefined}
              />
            </TopTabPage>
          )}
        </Tabs.Screen>
        <Tabs.Screen name="myJourneys" options={{title: formatMessage('journeys.tabs.myJourneys')}}>
          {() => (
            <TopTabPage>
              <MyJourneysTab onScroll={activeTab === 'myJourneys' ? onScroll : undefined} />
            </TopTabPage>
          )}
        </Tabs.Screen>
      </Tabs.Navigator>
      <CreateJourneyButton activeTab={activeTab} isCollapsed={isCollapsed} />
    </View>
  );
}
