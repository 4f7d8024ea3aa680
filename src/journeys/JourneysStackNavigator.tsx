import {Stack} from '@/core/navigation/Stack';
import {SCREENS} from '@/core/screens';
import {headerWithCloseButton, stackWithoutHeader} from '@/ui/headers';
import {EditJourneyActivityScreen} from './activities/EditJourneyActivityScreen';
import {CreateJourneyDiscoverScreen} from './create/CreateJourneyDiscoverScreen';
import {CreateJourneyScreen} from './create/CreateJourneyScreen';
import {JourneyRouteOptionsScreen} from './create/JourneyRouteOptionsScreen';
import {CreateJourneyDetailsScreen} from './details/CreateJourneyDetailsScreen';
import {EditJourneyScreen} from './details/EditJourneyScreen';
import {CreateJourneyLoadingScreen} from './landing/CreateJourneyLoadingScreen';
import {JourneyDetailsLoadingScreen} from './landing/JourneyDetailsLoadingScreen';
import {JourneyMapPreviewScreen} from './map/JourneyMapPreviewScreen';
import {JourneysOverviewFiltersScreen} from './overview/JourneysOverviewFiltersScreen';
import {JourneysOverviewScreen} from './overview/JourneysOverviewScreen';
import {JourneyDetailsScreen} from './page/JourneyDetailsScreen';
import {EditJourneyDestinationsScreen} from './stops/EditJourneyDestinationsScreen';

/** The journeys tab: the overview, and each journey on top of it. */
export const JourneysStackNavigator = () => (
  <Stack.Navigator screenOptions={stackWithoutHeader} initialRouteName={SCREENS.journeysOverview}>
    <Stack.Screen name={SCREENS.journeysOverview} component={JourneysOverviewScreen} />
    <Stack.Screen
      name={SCREENS.journeysOverviewFilters}
      component={JourneysOverviewFiltersScreen}
      options={{presentation: 'modal'}}
    />
    <Stack.Screen name={SCREENS.journeyDetails} component={JourneyDetailsScreen} />
    <Stack.Screen name={SCREENS.createJourney} component={CreateJourneyScreen} />
    <Stack.Screen
      name={SCREENS.journeyMapPreview}
      component={JourneyMapPreviewScreen}
      options={{...headerWithCloseButton, presentation: 'modal'}}
    />
    <Stack.Screen
      name={SCREENS.createJourneyDiscover}
      component={CreateJourneyDiscoverScreen}
      options={{presentation: 'modal'}}
    />
    <Stack.Screen
      name={SCREENS.journeyRouteOptions}
      component={JourneyRouteOptionsScreen}
      options={{presentation: 'modal'}}
    />
    <Stack.Screen
      name={SCREENS.editJourney}
      component={EditJourneyScreen}
      options={{animation: 'slide_from_bottom'}}
    />
    <Stack.Screen name={SCREENS.createJourneyDetails} component={CreateJourneyDetailsScreen} />
    <Stack.Screen
      name={SCREENS.editJourneyDestinations}
      component={EditJourneyDestinationsScreen}
    />
    <Stack.Screen name={SCREENS.editJourneyActivity} component={EditJourneyActivityScreen} />
    <Stack.Screen name={SCREENS.createJourneyLoading} component={CreateJourneyLoadingScreen} />
    <Stack.Screen name={SCREENS.journeyDetailsLoading} component={JourneyDetailsLoadingScreen} />
  </Stack.Navigator>
);
