import {answerOf} from '@/api/answerOf';
import {postV1JourneysByJourneyIdDestinations} from '@/api/apiV2';
import type {CreateDestinationRequest, DestinationResponse} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {addDestination, keepJourney} from '../data/changes';
import {useChange} from '../data/useChange';
import {sendInTurn} from './journeyEdits';
import {useJourneyRecord} from './useJourneyRecord';

type NewDestination = {journeyId: string; destination: CreateDestinationRequest};

/** Appends a destination. Resolves with it and its journey, or with nulls after an error toast. */
export function useCreateJourneyDestination() {
  const {locale} = useIntl();
  const openRecord = useJourneyRecord();
  const [create, state] = useChange(
    'Failed to create journey destination',
    async ({journeyId, destination: body}: NewDestination) => {
      const record = openRecord(journeyId);
      const created: {destination?: DestinationResponse} = {};
      await sendInTurn(record, async () => {
        const destination = await answerOf(
          postV1JourneysByJourneyIdDestinations({
            path: {journeyId},
            body,
            headers: {'Accept-Language': locale},
          }),
        );
        created.destination = destination;
        return destination ? addDestination(destination) : keepJourney;
      });
      return {destination: created.destination ?? null, journey: record.read() ?? null};
    },
  );
  const createJourneyDestination = async (wanted: NewDestination) =>
    (await create(wanted)) ?? {destination: null, journey: null};
  return {createJourneyDestination, ...state};
}
