import {useEffect, useMemo, useState} from 'react';
import type {RouteOptions} from '@/api/apiV2/types.gen';
import {forgetAttempts} from '@/core/createOnce';
import {pickCoordinate} from '@/map/geometry';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import type {JourneyItem} from '../data/journeyItem';
import {useJourneyDirections} from '../data/useJourneyDirections';
import {hasPosition} from '../map/coordinates';
import {appendItem, changeNights, hasSamePoint, hasSameStop, removeItem} from '../picking/itemList';
import {normalizeRouteOptions} from '../data/normalizeRouteOptions';

type Items = readonly JourneyItem[];

/** The stops and route of a new journey. They are saved only after the details were entered. */
export function useNewJourney(routeOptionsFromParams?: RouteOptions) {
  const {logEvent} = useAnalytics();
  // Otherwise, after a lost response, a new journey with the same stops would change the first one.
  useEffect(forgetAttempts, []);
  const [journeyItems, setJourneyItems] = useState<Items>([]);
  const [routeOptions, setRouteOptions] = useState<RouteOptions>(normalizeRouteOptions);
  if (routeOptionsFromParams && routeOptionsFromParams !== routeOptions)
    setRouteOptions(routeOptionsFromParams);
  const points = useMemo(
    () => journeyItems.filter(hasPosition).map(pickCoordinate),
    [journeyItems],
  );

  const addUnless = (
    isDuplicate: (items: Items, item: JourneyItem) => boolean,
    item: JourneyItem,
  ) => setJourneyItems((items) => (isDuplicate(items, item) ? items : appendItem(items, item)));
  const changeNightsOf = (id: string, by: 1 | -1) => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_WAYPOINTS_ADJUST_NIGHTS);
    setJourneyItems((items) => changeNights(items, id, by));
  };
  return {
    journeyItems,
    routeOptions,
    directions: useJourneyDirections(points, routeOptions),
    add: (item: JourneyItem) => {
      logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_SEARCH_ADDTOJOURNEY);
      addUnless(hasSameStop, item);
    },
    addAutomatically: (item: JourneyItem, isChosenOnMap: boolean) =>
      addUnless(isChosenOnMap ? hasSamePoint : hasSameStop, item),
    /** The callbacks for the rows of the sheet. */
    changes: {
      onIncrementNights: (id: string) => changeNightsOf(id, 1),
      onDecrementNights: (id: string) => changeNightsOf(id, -1),
      onRemoveItem: (id: string) => {
        logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_WAYPOINTS_REMOVE_DESTINATION);
        setJourneyItems((items) => removeItem(items, id));
      },
      onReorder: (items: Items) => {
        logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_WAYPOINTS_CHANGE_ORDER);
        setJourneyItems(items);
      },
    },
  };
}
