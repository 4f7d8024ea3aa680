import {useState} from 'react';
import {useIntl} from '@/i18n/IntlProvider';
import {getZoomlevel, pickCoordinate} from '@/map/geometry';
import {useMapStore} from '@/map/MapContext';
import {toast} from '@/ui/toast';
import type {JourneyItem} from '../data/journeyItem';
import {hasPosition} from '../map/coordinates';
import {hasSamePoint, hasSameStop} from '../picking/itemList';
import type {useStops} from './useStops';

type Stops = Pick<ReturnType<typeof useStops>, 'journeyItems' | 'changeItems' | 'isLoaded'>;

/** While a stop is chosen here, each pick replaces its place instead of adding a stop. */
export function useReplacement(
  {journeyItems, changeItems, isLoaded}: Stops,
  firstTargetId?: string,
) {
  const {formatMessage} = useIntl();
  const map = useMapStore();
  const [chosenId, setChosenId] = useState(firstTargetId);
  /** Where the user has started to replace a stop. Undefined if no new place is awaited. */
  const [startedFrom, setStartedFrom] = useState<'journey' | 'sheet' | undefined>(
    firstTargetId ? 'journey' : undefined,
  );
  const target = chosenId
    ? journeyItems.find(({destinationId}) => destinationId === chosenId)
    : undefined;
  // Undefined if the chosen stop was removed meanwhile.
  const targetId = target || !isLoaded ? chosenId : undefined;
  const isAwaitingPick = !!startedFrom && !!targetId;

  return {
    targetId,
    /** Undefined while the journey is loading. */
    target,
    /** The new place isn't picked yet, so the sheet must not cover the map. */
    isAwaitingPick,
    /** The replacement was started in the sheet, so going back reopens the sheet. */
    isStartedInSheet: isAwaitingPick && startedFrom === 'sheet',
    stopWaiting: () => setStartedFrom(undefined),
    cancel: () => {
      setChosenId(undefined);
      setStartedFrom(undefined);
    },
    start: (stop: JourneyItem) => {
      if (!stop.destinationId) {
        toast.show({type: 'error', text1: formatMessage('error.general')});
        return;
      }
      setChosenId(stop.destinationId);
      setStartedFrom('sheet');
      if (hasPosition(stop)) {
        map.getState().setZoomToCoordinate({
          coordinate: pickCoordinate(stop),
          // If the stop isn't a site yet, show the whole town, so that the user can look for one.
          zoomLevel: getZoomlevel(stop.sitecode ? 'poi' : 'city'),
          animated: true,
        });
      }
    },
    /** Whether another stop already has this place. */
    isTaken: (item: JourneyItem, isPoint: boolean) => {
      const others = journeyItems.filter((stop) => stop !== target);
      return hasSameStop(others, item) || (isPoint && hasSamePoint(others, item));
    },
    replaceWith: (item: JourneyItem) => {
      changeItems((items) =>
        items.map((stop) => (stop.destinationId === targetId ? withPlace(stop, item) : stop)),
      );
      setStartedFrom(undefined);
    },
  };
}

/** The stop keeps its nights, texts and photos. */
const withPlace = (stop: JourneyItem, {id: _id, nights: _nights, ...place}: JourneyItem) => ({
  ...stop,
  ...noPlace,
  ...place,
});

const noPlace = {
  sitecode: undefined,
  osmId: undefined,
  cityTranslations: undefined,
  regionTranslations: undefined,
  countryTranslations: undefined,
  countryCode: undefined,
};
