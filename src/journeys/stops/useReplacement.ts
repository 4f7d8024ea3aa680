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

/** Picks take the place of one stop, from when it was chosen until another is. */
export function useReplacement(
  {journeyItems, changeItems, isLoaded}: Stops,
  firstTargetId?: string,
) {
  const {formatMessage} = useIntl();
  const map = useMapStore();
  const [chosenId, setChosenId] = useState(firstTargetId);
  /** Where another place was asked for. Absent when none is awaited. */
  const [cameFrom, setCameFrom] = useState<'journey' | 'sheet' | undefined>(
    firstTargetId ? 'journey' : undefined,
  );
  const target = chosenId
    ? journeyItems.find(({destinationId}) => destinationId === chosenId)
    : undefined;
  // A stop that was removed gets no other place.
  const targetId = target || !isLoaded ? chosenId : undefined;
  const isAwaited = !!cameFrom && !!targetId;

  return {
    targetId,
    /** Absent as long as the journey is, too. */
    target,
    /** Its new place has still to be picked: the map stays free for it. */
    isAwaited,
    /** It was asked for in the sheet, and back leads there. */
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
          // A site is looked for all over a town.
          zoomLevel: getZoomlevel(stop.sitecode ? 'poi' : 'city'),
          animated: true,
        });
      }
    },
    /** Whether another stop is there already. */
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
