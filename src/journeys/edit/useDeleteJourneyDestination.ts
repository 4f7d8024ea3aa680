import {unwrapDeletion} from '@/api/unwrapResponse';
import {deleteV1JourneysByJourneyIdDestinationsByDestinationId} from '@/api/apiV2';
import {useIntl} from '@/i18n/IntlProvider';
import {removeDestination} from '../data/changes';
import {useMutation} from './useMutation';
import {sendAfterEdits} from './queue/journeyEdits';
import {useJourneyRecord} from './queue/useJourneyRecord';

type Destination = {journeyId: string; destinationId: string};

/** Resolves with the changed journey, or with null after an error toast. */
export function useDeleteJourneyDestination() {
  const {locale} = useIntl();
  const openRecord = useJourneyRecord();
  const [remove, state] = useMutation(
    'Failed to delete journey destination',
    async (path: Destination) => {
      const record = openRecord(path.journeyId);
      await sendAfterEdits(record, async () => {
        const headers = {'Accept-Language': locale};
        await unwrapDeletion(
          deleteV1JourneysByJourneyIdDestinationsByDestinationId({path, headers}),
        );
        return removeDestination(path.destinationId);
      });
      return record.read();
    },
  );
  const deleteJourneyDestination = async (destination: Destination) =>
    (await remove(destination)) ?? null;
  return {deleteJourneyDestination, ...state};
}
