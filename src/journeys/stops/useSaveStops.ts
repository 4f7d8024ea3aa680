import type {JourneyResponse, RouteInfoInput} from '@/api/apiV2/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {enrichJourneyItemsWithOsmTranslations} from '../data/placeNames';
import {useShowFailure} from '../edit/useMutation';
import {useJourneyRecord} from '../edit/queue/useJourneyRecord';
import {useUpdateJourneyDetails} from '../edit/useUpdateJourneyDetails';
import {serializeJourneyDraft} from './compareStops';
import {hasRouteMetadataChanges} from './hasRouteMetadataChanges';
import type {StopsDraft} from './stopsDraft';
import {useSendStops} from './useSendStops';

type Options = {
  journeyId: string;
  draft: StopsDraft;
  /** Waits for the route through the draft's stops. Resolves with undefined if there is none. */
  readRouteInfo: () => Promise<RouteInfoInput | undefined>;
};

/**
 * Saves the draft. Resolves with true if everything was saved. The first failure stops it and shows
 * a toast; the next save continues from there.
 */
export function useSaveStops({journeyId, draft, readRouteInfo}: Options) {
  const {locale} = useIntl();
  const openRecord = useJourneyRecord();
  const sendStops = useSendStops(journeyId, draft);
  const {updateJourneyDetails} = useUpdateJourneyDetails();
  const showFailure = useShowFailure('Failed to update journey');

  /** Resolves with the saved state as text, or with undefined after a failure. */
  const saveOnce = async () => {
    const record = openRecord(journeyId);
    // The journey may have been changed on another device.
    const before = await record.refresh();
    draft.recogniseSaved(before);
    const {items, routeOptions} = draft.getState();
    const routeInfoPromise = readRouteInfo();
    const itemsWithPlaceNames = await enrichJourneyItemsWithOsmTranslations(items, locale);
    const sentItems = await sendStops(itemsWithPlaceNames, () => record.read() ?? before);
    if (!sentItems) return undefined;

    const after = await record.refresh().catch(() => record.read() ?? before);
    const routeInfo = await routeInfoPromise;
    const hasOtherRoute = (journey: JourneyResponse) =>
      hasRouteMetadataChanges({
        routeOptions,
        routeInfo,
        existingRouteOptions: journey.routeOptions,
        existingRouteInfo: journey.routeInfo,
      });
    // The service may have deleted the route's distance when the stops changed.
    if (hasOtherRoute(before) || hasOtherRoute(after)) {
      if (!(await updateJourneyDetails({journeyId, routeOptions, routeInfo}))) return undefined;
    }
    return serializeJourneyDraft(sentItems, routeOptions);
  };

  return useStableCallback(async () => {
    try {
      // Save again if the author has changed something meanwhile.
      for (;;) {
        const saved = await saveOnce();
        const {items, routeOptions} = draft.getState();
        if (!saved) return false;
        if (saved === serializeJourneyDraft(items, routeOptions)) return true;
      }
    } catch (failure) {
      showFailure(failure);
      return false;
    }
  });
}
