import {useEffect, useMemo, useState} from 'react';
import {useStore} from 'zustand';
import type {RouteOptions} from '@/api/apiV2/types.gen';
import {pickCoordinate} from '@/map/geometry';
import type {JourneyItem} from '../data/journeyItem';
import {useGetJourneyById} from '../data/useGetJourneyById';
import {useJourneyDirections} from '../data/useJourneyDirections';
import {hasPosition} from '../map/coordinates';
import {changeNights, removeItem} from '../picking/itemList';
import {createStopsDraft, isChanged} from './stopsDraft';
import {useSaveStops} from './useSaveStops';

/** The stops of a saved journey, to be changed and saved. */
export function useStops(journeyId: string, routeOptionsFromParams?: RouteOptions) {
  const {journey, error} = useGetJourneyById(journeyId);
  const [draft] = useState(createStopsDraft);
  const {savedJourney, items, routeOptions} = useStore(draft);
  useEffect(() => {
    if (journey?.destinations) draft.syncWith(journey);
  }, [draft, journey]);
  useEffect(() => {
    if (routeOptionsFromParams) draft.setState({routeOptions: routeOptionsFromParams});
  }, [draft, routeOptionsFromParams]);

  const points = useMemo(() => items.filter(hasPosition).map(pickCoordinate), [items]);
  const directions = useJourneyDirections(points, routeOptions);
  const save = useSaveStops({journeyId, draft, readRouteInfo: directions.readRouteInfo});
  return {
    journeyItems: items,
    routeOptions,
    points,
    directions,
    /** The stops can't be changed before the journey has loaded. */
    isLoaded: !!savedJourney,
    hasFailed: !savedJourney && !!error,
    hasUnsavedChanges: isChanged(draft.getState(), savedJourney),
    save,
    changeItems: draft.changeItems,
    /** The callbacks for the rows of the sheet. */
    changes: {
      onIncrementNights: (id: string) => draft.changeItems((all) => changeNights(all, id, 1)),
      onDecrementNights: (id: string) => draft.changeItems((all) => changeNights(all, id, -1)),
      onRemoveItem: (id: string) => draft.changeItems((all) => removeItem(all, id)),
      onReorder: (next: JourneyItem[]) => draft.changeItems(() => next),
    },
  };
}
