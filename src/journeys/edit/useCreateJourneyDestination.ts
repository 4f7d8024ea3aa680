import {unwrapResponse} from '@/api/unwrapResponse';
import {postV1JourneysByJourneyIdDestinations} from '@/api/apiV2';
import type {CreateDestinationRequest, DestinationResponse} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {addDestination, noChange} from '../data/changes';
import {useMutation} from './useMutation';
import {sendAfterEdits} from './queue/journeyEdits';
import {useJourneyRecord} from './queue/useJourneyRecord';

type NewDestination = {journeyId: string; destination: CreateDestinationRequest};

/** Appends a destination. Resolves with it and its journey, or with nulls after an error toast. */
export function useCreateJourneyDestination() {
  const {locale} = useIntl();
  const openRecord = useJourneyRecord();
  const [create, state] = useMutation(
    'Failed to create journey destination',
    async ({journeyId, destination: body}: NewDestination) => {
      const record = openRecord(journeyId);
      const created: {destination?: DestinationResponse} = {};
      await sendAfterEdits(record, async () => {
        const destination = await unwrapResponse(
          postV1JourneysByJourneyIdDestinations({
            path: {journeyId},
            body,
            headers: {'Accept-Language': locale},
          }),
        );
        created.destination = destination;
        return destination ? addDestination(destination) : noChange;
      });
      return {destination: created.destination ?? null, journey: record.read() ?? null};
    },
  );
  const createJourneyDestination = async (wanted: NewDestination) =>
    (await create(wanted)) ?? {destination: null, journey: null};
  return {createJourneyDestination, ...state};
}
