import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {SCREENS, type RouteParams} from '@/core/screens';
import {getZoomlevel, USER_ZOOM_LEVEL} from '@/map/geometry';
import {useMapStore} from '@/map/MapContext';
import {useUserPosition} from '@/map/position';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import type {JourneyItem} from '../data/journeyItem';
import type {JourneyPick} from '../journeyParams';
import {JourneyRouteOverlay} from '../map/JourneyRouteOverlay';
import {EditJourneyDestinationsBottomSheet} from '../map/sheet/EditJourneyDestinationsBottomSheet';
import {useIntroduction} from '../overview/useIntroduction';
import {AddToJourneyButton} from '../picking/AddToJourneyButton';
import {CreateJourneyFilterBar} from '../picking/CreateJourneyFilterBar';
import {JourneySites} from '../picking/JourneySites';
import {PickMap} from '../picking/PickMap';
import {useAskBeforeLeaving} from '../picking/useAskBeforeLeaving';
import {useOpenStopSearch} from '../picking/useOpenStopSearch';
import {usePick} from '../picking/usePick';
import {useMapSheet} from '../picking/useMapSheet';
import {useNewJourney} from './useNewJourney';

type Props = {params: RouteParams['createJourneyScreen']};

export function CreateJourneyRouteView({params}: Props) {
  const {navigate, goBack} = useNavigation();
  const {logEvent} = useAnalytics();
  // State, because other screens replace all parameters when they return a result.
  const [searchPlaceholder] = useState(params?.searchPlaceholder);
  const journey = useNewJourney(params?.routeOptions);
  const {journeyItems, routeOptions, directions} = journey;
  const {routeCoordinates, distanceMeters, routeInfo} = directions;
  const pick = usePick(params, {toZoomLevel, onAutoAdd: journey.addAutomatically});
  const sheet = useMapSheet(pick.isCardShown);
  const introduction = useIntroduction('journeys');
  const openSearch = useOpenStopSearch({journeyItems, routeCoordinates, target});
  useStartAtUserPosition(!params?.data);
  useAskBeforeLeaving({
    hasUnsavedChanges: journeyItems.length > 0,
    onStay: () => logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_FLOW_CLOSE_SURE_NO),
    onLeave: () => logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_FLOW_CLOSE_SURE_YES),
  });

  /** Returns a press handler that also reports the press to analytics. */
  const withLogging = (event: PlainEvent, onPress: () => void) => () => {
    logEvent(event);
    onPress();
  };
  const add = (item: JourneyItem) => {
    journey.add(item);
    pick.clear();
  };
  return (
    <View className="flex-1">
      <PickMap
        pick={pick}
        onPointPick={() => logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_SEARCH_CHOOSEONMAP)}
        bar={
          <CreateJourneyFilterBar
            searchPlaceholder={searchPlaceholder}
            handleSearchNavigation={openSearch}
            onClose={withLogging(ANALYTICS_EVENT.JOURNEYS_CREATE_FLOW_CLOSE, goBack)}
          />
        }
        action={<AddToJourneyButton pick={pick} journeyItems={journeyItems} onAdd={add} />}
      >
        <JourneyRouteOverlay
          journeyItems={journeyItems}
          routeCoordinates={routeCoordinates}
          routeError={directions.error}
        />
      </PickMap>
      <JourneySites />
      <EditJourneyDestinationsBottomSheet
        ref={sheet}
        {...journey.changes}
        journeyItems={journeyItems}
        distanceMeters={distanceMeters}
        handleSearchNavigation={openSearch}
        showHowItWorks={introduction.isShown}
        onDismissHowItWorks={withLogging(
          ANALYTICS_EVENT.JOURNEYS_CREATE_HOW_WIDGET_CLOSE,
          introduction.close,
        )}
        onHowItWorksPress={withLogging(ANALYTICS_EVENT.JOURNEYS_CREATE_HOW_WIDGET_EXPLORE, () =>
          navigate(SCREENS.createJourneyDiscover),
        )}
        onRouteOptionsPress={withLogging(ANALYTICS_EVENT.JOURNEYS_CREATE_ROUTE_OPTIONS_OPEN, () =>
          navigate(SCREENS.journeyRouteOptions, {routeOptions}),
        )}
        onContinuePress={withLogging(ANALYTICS_EVENT.JOURNEYS_CREATE_CONTINUE, () =>
          navigate(SCREENS.createJourneyDetails, {journeyItems, routeOptions, ...routeInfo}),
        )}
      />
    </View>
  );
}

type PlainEvent = typeof ANALYTICS_EVENT.JOURNEYS_CREATE_CONTINUE;

const target = {source: 'journey_location'} as const;

/** Zooms out further for a site, so that its surroundings are visible. */
const toZoomLevel = ({type, selectedMarkerId}: JourneyPick) => {
  const zoomLevel = getZoomlevel(type);
  return selectedMarkerId ? Math.min(zoomLevel, USER_ZOOM_LEVEL) : zoomLevel;
};

/** Moves the map to the user's position at first, and again when the network mode changes. */
function useStartAtUserPosition(isWanted: boolean) {
  const map = useMapStore();
  const {mode} = useNetworkInfo();
  const {position} = useUserPosition();
  useEffect(() => {
    if (!position || !isWanted) return;
    map.getState().setZoomToCoordinate({coordinate: position, zoomLevel: USER_ZOOM_LEVEL});
    // oxlint-disable-next-line react/exhaustive-deps -- a later position must not move the map
  }, [mode]);
}
