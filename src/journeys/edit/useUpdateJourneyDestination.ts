import {unwrapResponse} from '@/api/unwrapResponse';
import {putV1JourneysByJourneyIdDestinationsByDestinationId} from '@/api/apiV2';
import type {JourneyResponse, UpdateSingleDestinationRequest} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {
  changeDestination,
  findDestination,
  combineChanges,
  noChange,
  moveDestination,
  omitFieldsOfOtherRequests,
} from '../data/changes';
import {useMutation} from './useMutation';
import {edit, sendAfterEdits} from './queue/journeyEdits';
import {useJourneyRecord} from './queue/useJourneyRecord';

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
  const [update, state] = useMutation(
    'Failed to update journey destination',
    async ({destinationId, params: {description, ...others}}: ChangedDestination) => {
      const record = openRecord(journeyId);
      const {order} = others;
      const sendOthers = async (journey: JourneyResponse) => {
        const response = await unwrapResponse(
          putV1JourneysByJourneyIdDestinationsByDestinationId({
            path: {journeyId, destinationId},
            body: {...others, order: order ?? findDestination(journey, destinationId)?.order ?? 1},
            headers: {'Accept-Language': locale},
          }),
        );
        return combineChanges(
          changeDestination(destinationId, omitFieldsOfOtherRequests(response)),
          order ? moveDestination(destinationId, order) : noChange,
        );
      };
      if (typeof description === 'string') {
        await edit(record, {kind: 'destinationText', destinationId, description});
      }
      if (Object.keys(others).length) await sendAfterEdits(record, sendOthers);
      return record.read();
    },
  );
  const updateJourneyDestination = async (changed: ChangedDestination) =>
    (await update(changed)) ?? null;
  return {updateJourneyDestination, ...state};
}
