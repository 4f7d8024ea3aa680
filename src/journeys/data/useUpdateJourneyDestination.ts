import {putV1JourneysByJourneyIdDestinationsByDestinationId} from '@/api/apiV2';
import type {JourneyResponse, UpdateSingleDestinationRequest} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {edit, sendInTurn} from '../edit/journeyEdits';
import {useJourneyRecord} from '../edit/useJourneyRecord';
import {answerOf} from './answerOf';
import {
  changeDestination,
  findDestination,
  inOrder,
  keepJourney,
  moveDestination,
  ownFieldsOf,
} from './changes';
import {useChange} from './useChange';

type ChangedDestination = {
  destinationId: string;
  /** Without `order` it stays where it is. */
  params: Partial<UpdateSingleDestinationRequest>;
};

/**
 * Gives the changed journey, or null after saying that it failed. A `description` is shown at once
 * and sent until the service has it; everything else is sent once.
 */
export function useUpdateJourneyDestination({journeyId}: {journeyId: string}) {
  const {locale} = useIntl();
  const openRecord = useJourneyRecord();
  const [update, state] = useChange(
    'Failed to update journey destination',
    async ({destinationId, params}: ChangedDestination) => {
      const record = openRecord(journeyId);
      const {description, order} = params;
      const isText = description !== undefined;
      const show = isText ? changeDestination(destinationId, {description}) : keepJourney;

      const send = async (journey: JourneyResponse) => {
        const held = findDestination(journey, destinationId);
        // Its text has gone with it.
        if (!held && isText) return keepJourney;
        const answer = await answerOf(
          putV1JourneysByJourneyIdDestinationsByDestinationId({
            path: {journeyId, destinationId},
            body: {...params, order: order ?? held?.order ?? 1},
            headers: {'Accept-Language': locale},
          }),
        );
        return inOrder(
          show,
          changeDestination(destinationId, ownFieldsOf(answer)),
          order ? moveDestination(destinationId, order) : keepJourney,
        );
      };
      if (isText) await edit(record, {about: `text of ${destinationId}`, show, send});
      else await sendInTurn(record, send);
      return record.read();
    },
  );
  const updateJourneyDestination = async (changed: ChangedDestination) =>
    (await update(changed)) ?? null;
  return {updateJourneyDestination, ...state};
}
