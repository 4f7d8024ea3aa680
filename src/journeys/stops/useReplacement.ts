import {useState} from 'react';
import {useIntl} from '@/i18n/IntlProvider';
import {getZoomlevel, toCoordinate} from '@/map/geometry';
import {useMapStore} from '@/map/MapContext';
import {toast} from '@/ui/toast';
import type {JourneyItem} from '../data/journeyItem';
import {isPlaceable} from '../map/coordinates';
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
  const [cameFrom, setCameFrom] = useState<'journey' | 'sheet' | undefined>(
    firstTargetId ? 'journey' : undefined,
  );
  const target = chosenId
    ? journeyItems.find(({destinationId}) => destinationId === chosenId)
    : undefined;
  // Undefined if the chosen stop was removed meanwhile.
  const targetId = target || !isLoaded ? chosenId : undefined;
  const isAwaited = !!cameFrom && !!targetId;

  return {
    targetId,
    /** Undefined while the journey is loading. */
    target,
    /** The new place isn't picked yet, so the sheet must not cover the map. */
    isAwaited,
    /** The replacement was started in the sheet, so going back reopens the sheet. */
    isAwaitedBySheet: isAwaited && cameFrom === 'sheet',
    stopWaiting: () => setCameFrom(undefined),
    forget: () => {
      setChosenId(undefined);
      setCameFrom(undefined);
    },
    begin: (stop: JourneyItem) => {
      if (!stop.destinationId) {
        toast.show({type: 'error', text1: formatMessage('error.general')});
        return;
      }
      setChosenId(stop.destinationId);
      setCameFrom('sheet');
      if (isPlaceable(stop)) {
        map.getState().setZoomToCoordinate({
          coordinate: toCoordinate(stop),
          // If the stop isn't a site yet, show the whole town, so that the user can look for one.
          zoomLevel: getZoomlevel(stop.sitecode ? 'poi' : 'city'),
          animated: true,
        });
      }
    },
    /** Whether another stop already has this place. */
    isTaken: (item: JourneyItem, isPoint: boolean) => {
      const others = journeyItems.filter((one) => one !== target);
      return hasSameStop(others, item) || (isPoint && hasSamePoint(others, item));
    },
    replaceBy: (item: JourneyItem) => {
      changeItems((items) =>
        items.map((one) => (one.destinationId === targetId ? moveTo(one, item) : one)),
      );
      setCameFrom(undefined);
    },
  };
}

/** The stop keeps its nights, texts and photos. */
const moveTo = (stop: JourneyItem, {id: _id, nights: _nights, ...place}: JourneyItem) => ({
  ...stop,
  ...nowhere,
  ...place,
});

const nowhere = {
  sitecode: undefined,
  osmId: undefined,
  cityTranslations: undefined,
  regionTranslations: undefined,
  countryTranslations: undefined,
  countryCode: undefined,
};
