import {useMemo} from 'react';
import {useIntl} from '@/i18n/IntlProvider';
import {getZoomlevel} from '@/map/geometry';
import {toast} from '@/ui/toast';
import type {JourneyItem} from '../data/journeyItem';
import type {JourneyPick} from '../journeyParams';
import {appendItem, hasSamePoint, hasSameStop} from '../picking/itemList';
import {usePick, type BroughtParams} from '../picking/usePick';
import type {useReplacement} from './useReplacement';
import type {useStops} from './useStops';

type Editor = {
  /** What the screen was opened with. */
  opened: {data?: JourneyPick; overnightStayDestinationId?: string};
  stops: ReturnType<typeof useStops>;
  replacement: ReturnType<typeof useReplacement>;
};

/** The pick for a saved journey: an additional stop, or the new place of an existing one. */
export function useStopPick(
  {data, autoAdd}: BroughtParams,
  {opened, stops: {journeyItems, changeItems, isLoaded}, replacement}: Editor,
) {
  const {formatMessage} = useIntl();
  const {targetId, isTaken, replaceBy, stopWaiting, forget, isAwaitedBySheet} = replacement;
  const isForReplacement = !!opened.overnightStayDestinationId;
  const add = (item: JourneyItem) => changeItems((items) => appendItem(items, item));

  const takeByItself = (item: JourneyItem, isChosenOnMap: boolean) => {
    if (!targetId) {
      const isThere = isChosenOnMap ? hasSamePoint : hasSameStop;
      if (!isThere(journeyItems, item)) add(item);
    } else if (isTaken(item, isChosenOnMap)) {
      stopWaiting();
      toast.show({type: 'error', text1: formatMessage('journeys.create.alreadyAdded')});
    } else {
      replaceBy(item);
    }
  };
  const brought = useMemo(() => ({data, autoAdd}), [data, autoAdd]);
  const pick = usePick(brought, {
    isTooEarly: !isLoaded,
    prefersCityOsmId: true,
    toZoomLevel: ({type}) => getZoomlevel(isForReplacement ? type : 'city'),
    // This is the position of the stop that is being replaced.
    isOnlyLook: (one) => isForReplacement && one === opened.data,
    onAutoAdd: takeByItself,
  });
  return {
    ...pick,
    clear: () => {
      stopWaiting();
      pick.clear();
    },
    backToSheet: isAwaitedBySheet
      ? () => {
          forget();
          pick.clear();
        }
      : undefined,
    take: (item: JourneyItem) => {
      if (targetId) replaceBy(item);
      else add(item);
      pick.clear();
    },
  };
}
