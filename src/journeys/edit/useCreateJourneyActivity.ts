import {unwrapResponse} from '@/api/unwrapResponse';
import {postV1JourneysByJourneyIdDestinationsByDestinationIdActivities} from '@/api/apiV2';
import type {CreateActivityRequest} from '@/api/apiV2/types.gen';
import {createOnce} from '@/core/createOnce';
import {useIntl} from '@/i18n/IntlProvider';
import {appendActivityToJourney, findActivity, findDestination} from '../data/changes';
import {useMutation} from './useMutation';
import {useJourneyRecord} from './queue/useJourneyRecord';
import {useRefetchAfterLostResponse} from './useRefetchAfterLostResponse';

type NewActivity = {journeyId: string; destinationId: string; activity: CreateActivityRequest};

/**
 * Adds an activity to a destination of a journey. Shows a toast if that fails. If only the response
 * got lost, the next attempt finds the activity and doesn't add a second one.
 */
export function useCreateJourneyActivity() {
  const {locale} = useIntl();
  const refetch = useRefetchAfterLostResponse();
  const openRecord = useJourneyRecord();
  const [create, state] = useMutation(
    'Failed to create journey activity',
    async ({activity: body, ...path}: NewActivity) => {
      const {journeyId, destinationId} = path;
      const record = openRecord(journeyId);
      const title = body.title.trim();
      // Several places may have the same name, such as "Market".
      const key = JSON.stringify([destinationId, title, body.geoLocation]);
      const activity = await createOnce(key, {
        readState: () => record.read() ?? {},
        findCreatedSince: async (journeyBefore) =>
          findDestination(await record.refresh(), destinationId)?.activities?.find(
            (activity) =>
              activity.title === title && activity.id && !findActivity(journeyBefore, activity.id),
          ),
        create: () =>
          unwrapResponse(
            postV1JourneysByJourneyIdDestinationsByDestinationIdActivities({
              path,
              body,
              headers: {'Accept-Language': locale},
            }),
          ),
      });
      if (activity) {
        record.change((journey) => appendActivityToJourney(journey, destinationId, activity));
      }
      return activity;
    },
    {refetch: ({journeyId}) => void refetch(journeyId)},
  );
  const createJourneyActivity = async (wanted: NewActivity) => ({
    activity: (await create(wanted)) ?? null,
  });
  return {createJourneyActivity, ...state};
}
