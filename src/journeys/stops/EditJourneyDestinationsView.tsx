import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {RouteOptions} from '@/api/apiV2/types.gen';
import {SCREENS, type RouteParams} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {JourneyRouteOverlay} from '../map/JourneyRouteOverlay';
import {EditJourneyDestinationsBottomSheet} from '../map/sheet/EditJourneyDestinationsBottomSheet';
import {useShowPoints} from '../map/useShowPoints';
import {AddToJourneyButton} from '../picking/AddToJourneyButton';
import {CreateJourneyFilterBar} from '../picking/CreateJourneyFilterBar';
import {JourneySites} from '../picking/JourneySites';
import {PickMap} from '../picking/PickMap';
import {useOpenStopSearch} from '../picking/useOpenStopSearch';
import {useMapSheet} from '../picking/useMapSheet';
import {ReplaceStopButton} from './ReplaceStopButton';
import {useLeaveEditor} from './useLeaveEditor';
import {useReplacement} from './useReplacement';
import {useStopPick} from './useStopPick';
import {useStops} from './useStops';

type Props = Omit<RouteParams['editJourneyDestinationsScreen'], 'routeOptions'> & {
  routeOptionsFromParams?: RouteOptions;
};

/** A map for editing the stops of a saved journey. Nothing is sent before the author saves. */
export function EditJourneyDestinationsView({routeOptionsFromParams, ...params}: Props) {
  const {navigate, goBack} = useNavigation();
  const {formatMessage} = useIntl();
  // State, because other screens replace all parameters when they return a result.
  const [initialParams] = useState(params);
  const {journeyId = '', overnightStayDestinationId} = initialParams;
  const stops = useStops(journeyId, routeOptionsFromParams);
  const {journeyItems, routeOptions, directions, hasUnsavedChanges} = stops;
  const {routeCoordinates, distanceMeters, error} = directions;
  const replacement = useReplacement(stops, overnightStayDestinationId);
  const pick = useStopPick(params, {initialParams, stops, replacement});
  useShowWholeJourney(stops, !overnightStayDestinationId);
  const sheet = useMapSheet(pick.isCardShown || replacement.isAwaitingPick || !stops.isLoaded);
  const {save, isSaving} = useLeaveEditor(stops, pick.returnToSheet);
  const target = {source: 'journey_destination', journeyId} as const;
  const openSearch = useOpenStopSearch({journeyItems, routeCoordinates, target});
  return (
    <View className="flex-1">
      <PickMap
        pick={pick}
        bar={
          <CreateJourneyFilterBar
            searchPlaceholder={
              initialParams.searchPlaceholder ??
              formatMessage('journeys.discover.searchPlaceholder')
            }
            handleSearchNavigation={openSearch}
            onClose={goBack}
          />
        }
        action={
          replacement.targetId ? (
            <ReplaceStopButton
              pick={pick}
              replacement={replacement}
              onReplace={pick.addOrReplace}
            />
          ) : (
            <AddToJourneyButton pick={pick} journeyItems={journeyItems} onAdd={pick.addOrReplace} />
          )
        }
      >
        <JourneyRouteOverlay
          journeyItems={journeyItems}
          routeCoordinates={routeCoordinates}
          routeError={error}
          // The map has to stay at the stop that is being replaced.
          autoFit={!replacement.isAwaitingPick}
        />
      </PickMap>
      <JourneySites />
      <EditJourneyDestinationsBottomSheet
        ref={sheet}
        {...stops.changes}
        isEditMode
        journeyItems={journeyItems}
        distanceMeters={distanceMeters}
        hasUnsavedChanges={hasUnsavedChanges}
        isSaving={isSaving}
        onContinuePress={save}
        overnightStayDestinationId={replacement.targetId}
        onOvernightStayPress={(stop) => {
          pick.clear();
          replacement.start(stop);
        }}
        handleSearchNavigation={() => {
          // This search is for an additional stop.
          replacement.cancel();
          openSearch();
        }}
        showHowItWorks={false}
        onHowItWorksPress={() => navigate(SCREENS.createJourneyDiscover)}
        onRouteOptionsPress={() =>
          navigate(SCREENS.journeyRouteOptions, {routeOptions, source: 'editJourneyDestinations'})
        }
      />
    </View>
  );
}

/** Shows all stops at first, and the whole route as soon as it is known. */
function useShowWholeJourney(
  {isLoaded, points, directions}: ReturnType<typeof useStops>,
  isWanted: boolean,
) {
  const show = useShowPoints();
  const {routeCoordinates} = directions;
  const hasRoute = routeCoordinates.length > 0;
  useEffect(() => {
    if (!isLoaded || !isWanted) return;
    show(hasRoute ? routeCoordinates : points);
    // oxlint-disable-next-line react/exhaustive-deps -- later changes of the journey are shown by its overlay
  }, [show, isLoaded, isWanted, hasRoute]);
}
