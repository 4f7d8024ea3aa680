import {useIntl} from '@/i18n/IntlProvider';
import {getZoomlevel} from '@/map/geometry';
import {toast} from '@/ui/toast';
import type {JourneyItem} from '../data/journeyItem';
import type {JourneyPick} from '../journeyParams';
import {appendItem, hasSamePoint, hasSameStop} from '../picking/itemList';
import {usePick, type PickParams} from '../picking/usePick';
import type {useReplacement} from './useReplacement';
import type {useStops} from './useStops';

type Editor = {
  /** The route parameters with which the screen was opened. */
  initialParams: {data?: JourneyPick; overnightStayDestinationId?: string};
  stops: ReturnType<typeof useStops>;
  replacement: ReturnType<typeof useReplacement>;
};

/** The pick for a saved journey: an additional stop, or the new place of an existing one. */
export function useStopPick(
  params: PickParams,
  {initialParams, stops: {journeyItems, changeItems, isLoaded}, replacement}: Editor,
) {
  const {formatMessage} = useIntl();
  const {targetId, isTaken, replaceWith, stopWaiting, cancel, isStartedInSheet} = replacement;
  const isForReplacement = !!initialParams.overnightStayDestinationId;
  const add = (item: JourneyItem) => changeItems((items) => appendItem(items, item));

  const autoAddOrReplace = (item: JourneyItem, isChosenOnMap: boolean) => {
    if (!targetId) {
      const isDuplicate = isChosenOnMap ? hasSamePoint : hasSameStop;
      if (!isDuplicate(journeyItems, item)) add(item);
    } else if (isTaken(item, isChosenOnMap)) {
      stopWaiting();
      toast.show({type: 'error', text1: formatMessage('journeys.create.alreadyAdded')});
    } else {
      replaceWith(item);
    }
  };
  const pick = usePick(params, {
    isJourneyLoading: !isLoaded,
    prefersCityOsmId: true,
    toZoomLevel: ({type}) => getZoomlevel(isForReplacement ? type : 'city'),
    // This is the position of the stop that is being replaced.
    isOnlyPosition: (pick) => isForReplacement && pick === initialParams.data,
    onAutoAdd: autoAddOrReplace,
  });
  return {
    ...pick,
    clear: () => {
      stopWaiting();
      pick.clear();
    },
    returnToSheet: isStartedInSheet
      ? () => {
          cancel();
          pick.clear();
        }
      : undefined,
    addOrReplace: (item: JourneyItem) => {
      if (targetId) replaceWith(item);
      else add(item);
      pick.clear();
    },
  };
}
