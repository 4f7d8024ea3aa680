import type {JourneyResponse, RouteInfoInput} from '@/api/apiV2/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {enrichJourneyItemsWithOsmTranslations} from '../data/placeNames';
import {useTellFailure} from '../data/useChange';
import {useJourneyRecord} from '../edit/useJourneyRecord';
import {useUpdateJourneyDetails} from '../edit/useUpdateJourneyDetails';
import {serializeJourneyDraft} from './compareStops';
import {hasRouteMetadataChanges} from './routeMetadata';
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
  const tellFailure = useTellFailure('Failed to update journey');

  /** Resolves with the saved state as text, or with undefined after a failure. */
  const saveOnce = async () => {
    const record = openRecord(journeyId);
    // The journey may have been changed on another device.
    const before = await record.refresh();
    draft.recogniseAdded(before);
    const {items, routeOptions} = draft.getState();
    const routeInfoOfNow = readRouteInfo();
    const named = await enrichJourneyItemsWithOsmTranslations(items, locale);
    const sent = await sendStops(named, () => record.read() ?? before);
    if (!sent) return undefined;

    const after = await record.refresh().catch(() => record.read() ?? before);
    const routeInfo = await routeInfoOfNow;
    const isOtherRoute = (journey: JourneyResponse) =>
      hasRouteMetadataChanges({
        routeOptions,
        routeInfo,
        existingRouteOptions: journey.routeOptions,
        existingRouteInfo: journey.routeInfo,
      });
    // The service may have deleted the route's distance when the stops changed.
    if (isOtherRoute(before) || isOtherRoute(after)) {
      if (!(await updateJourneyDetails({journeyId, routeOptions, routeInfo}))) return undefined;
    }
    return serializeJourneyDraft(sent, routeOptions);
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
      tellFailure(failure);
      return false;
    }
  });
}
