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
  /** Of the way through the draft's stops: waits for it, and gives nothing if there is none. */
  readRouteInfo: () => Promise<RouteInfoInput | undefined>;
};

/**
 * Makes the journey at the service what its author has made of it. Tells whether it is saved: the
 * first failure ends it after a toast, and saving again goes on from there.
 */
export function useSaveStops({journeyId, draft, readRouteInfo}: Options) {
  const {locale} = useIntl();
  const openRecord = useJourneyRecord();
  const sendStops = useSendStops(journeyId, draft);
  const {updateJourneyDetails} = useUpdateJourneyDetails();
  const tellFailure = useTellFailure('Failed to update journey');

  /** Gives what is saved, as a text. */
  const saveOnce = async () => {
    const record = openRecord(journeyId);
    // What was changed on another device meanwhile counts, too.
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
    // The service may have dropped the length of the way when its stops moved.
    if (isOtherRoute(before) || isOtherRoute(after)) {
      if (!(await updateJourneyDetails({journeyId, routeOptions, routeInfo}))) return undefined;
    }
    return serializeJourneyDraft(sent, routeOptions);
  };

  return useStableCallback(async () => {
    try {
      // Until nothing was changed while it was being saved.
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
