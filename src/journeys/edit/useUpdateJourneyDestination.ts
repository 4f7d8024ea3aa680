import {answerOf} from '@/api/answerOf';
import {putV1JourneysByJourneyIdDestinationsByDestinationId} from '@/api/apiV2';
import type {JourneyResponse, UpdateSingleDestinationRequest} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {
  changeDestination,
  findDestination,
  inOrder,
  keepJourney,
  moveDestination,
  ownFieldsOf,
} from '../data/changes';
import {useChange} from '../data/useChange';
import {edit, sendInTurn} from './journeyEdits';
import {useJourneyRecord} from './useJourneyRecord';

type ChangedDestination = {
  destinationId: string;
  /** Without `order`, the destination keeps its position. */
  params: Partial<UpdateSingleDestinationRequest>;
};

/**
 * Resolves with the changed journey, or with null after a toast about the failure. A `description`
 * is shown at once and retried until the service has it. All other fields are sent only once.
 */
export function useUpdateJourneyDestination({journeyId}: {journeyId: string}) {
  const {locale} = useIntl();
  const openRecord = useJourneyRecord();
  const [update, state] = useChange(
    'Failed to update journey destination',
    async ({destinationId, params: {description, ...others}}: ChangedDestination) => {
      const record = openRecord(journeyId);
      const {order} = others;
      const sendOthers = async (journey: JourneyResponse) => {
        const answer = await answerOf(
          putV1JourneysByJourneyIdDestinationsByDestinationId({
            path: {journeyId, destinationId},
            body: {...others, order: order ?? findDestination(journey, destinationId)?.order ?? 1},
            headers: {'Accept-Language': locale},
          }),
        );
        return inOrder(
          changeDestination(destinationId, ownFieldsOf(answer)),
          order ? moveDestination(destinationId, order) : keepJourney,
        );
      };
      if (typeof description === 'string') {
        await edit(record, {kind: 'destinationText', destinationId, description});
      }
      if (Object.keys(others).length) await sendInTurn(record, sendOthers);
      return record.read();
    },
  );
  const updateJourneyDestination = async (changed: ChangedDestination) =>
    (await update(changed)) ?? null;
  return {updateJourneyDestination, ...state};
}
