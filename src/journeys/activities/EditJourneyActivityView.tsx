import {useCallback, useEffect} from 'react';
import {View} from 'react-native';
import {useFocusEffect, useNavigation} from '@react-navigation/native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {SCREENS, type RouteParams} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {getZoomlevel} from '@/map/geometry';
import {JOURNEY_FILTER} from '@/search/filtersSlice';
import {useFilters} from '@/search/useFilters';
import type {JourneyPick} from '../journeyParams';
import {usePendingActivityStore} from '../pendingActivity';
import {AddToJourneyButton} from '../picking/AddToJourneyButton';
import {CreateJourneyFilterBar} from '../picking/CreateJourneyFilterBar';
import {PickMap} from '../picking/PickMap';
import {toLocation, usePick} from '../picking/usePick';
import {useCreateJourneyActivity} from '../edit/useCreateJourneyActivity';
import {toActivity} from './toActivity';

/** A map on which the author picks an activity for a stop. It is saved at once. */
export function EditJourneyActivityView({
  data,
  searchPlaceholder,
  destinationId,
  journeyId,
}: RouteParams['editJourneyActivityScreen']) {
  const {navigate, goBack, isFocused} = useNavigation();
  const {formatMessage} = useIntl();
  const pick = usePick({data}, options);
  const {createJourneyActivity, isLoading} = useCreateJourneyActivity();
  const add = useOneAtATime(async () => {
    if (!pick.item || !journeyId || !destinationId) return;
    const wanted = {journeyId, destinationId, activity: toActivity(pick.item)};
    const {activity} = await createJourneyActivity(wanted);
    // Don't go back if the user has already left this screen.
    if (activity && isFocused()) goBack();
  });
  useRemoveBookableFilter();
  useCloseIfActivityAdded();
  const openSearch = (searchValue?: string) => {
    const {lat, lon} = (data && toLocation(data)) ?? {};
    navigate(SCREENS.searchScreen, {
      source: 'journey_activity',
      searchValue,
      destinationId,
      journeyId,
      lat,
      lon,
    });
  };
  return (
    <View className="flex-1">
      <PickMap
        pick={pick}
        bar={
          <CreateJourneyFilterBar
            hideFilters
            searchPlaceholder={
              searchPlaceholder ?? formatMessage('journeys.details.searchActivity')
            }
            handleSearchNavigation={openSearch}
            onClose={goBack}
          />
        }
        action={
          <AddToJourneyButton pick={{...pick, isReady: pick.isReady && !isLoading}} onAdd={add} />
        }
      />
    </View>
  );
}

const options = {
  toZoomLevel: () => getZoomlevel('city'),
  isOnlyPosition: ({name, title, selectedMarkerId}: JourneyPick) =>
    !(name || title || selectedMarkerId),
  prefersCityOsmId: true,
};

/** Removes the filter for bookable sites, which `JourneySites` sets: activities don't need it. */
function useRemoveBookableFilter() {
  const {filters, setFilters} = useFilters(JOURNEY_FILTER);
  useEffect(() => {
    const others = filters.filter(({field}) => field !== 'filters.isBookable');
    if (others.length < filters.length) setFilters(others);
  }, [filters, setFilters]);
}

/** Returns to the journey's page if the search has already added an activity. */
function useCloseIfActivityAdded() {
  const {goBack} = useNavigation();
  useFocusEffect(
    useCallback(() => {
      if (usePendingActivityStore.getState().pendingActivity) goBack();
    }, [goBack]),
  );
}
