import type {JourneyResponse} from '@/api/apiV2/types.gen';
import {mapJourneyItemToCreateDestination} from '../edit/destinationRequests';
import type {JourneyItem} from '../data/journeyItem';
import {planMoves} from './planMoves';
import {useCreateJourneyDestination} from '../edit/useCreateJourneyDestination';
import {useDeleteJourneyDestination} from '../edit/useDeleteJourneyDestination';
import {useUpdateJourneyDestination} from '../edit/useUpdateJourneyDestination';
import {getDestinationMutations} from './compareStops';
import type {StopsDraft} from './stopsDraft';

type Items = readonly JourneyItem[];

/**
 * Deletes, adds and changes stops until the service has these items. `read` returns the latest
 * journey. Resolves with the items and their new ids, or with undefined after the first failure.
 */
export function useSendStops(journeyId: string, draft: StopsDraft) {
  const {deleteJourneyDestination} = useDeleteJourneyDestination();
  const {createJourneyDestination} = useCreateJourneyDestination();
  const {updateJourneyDestination} = useUpdateJourneyDestination({journeyId});

  const deleteRemoved = async (items: Items, {destinations = []}: JourneyResponse) => {
    const {knownIds} = draft.getState();
    const {removedDestinationIds} = getDestinationMutations(items, destinations);
    for (const destinationId of removedDestinationIds.filter((id) => knownIds.includes(id))) {
      if (!(await deleteJourneyDestination({journeyId, destinationId}))) return false;
    }
    return true;
  };

  const addNew = async (items: Items) => {
    const added: JourneyItem[] = [];
    for (const item of items) {
      if (item.destinationId) {
        added.push(item);
        continue;
      }
      draft.markAsSent(item);
      const wanted = {journeyId, destination: mapJourneyItemToCreateDestination(item)};
      const destinationId = (await createJourneyDestination(wanted)).destination?.id;
      if (!destinationId) return undefined;
      draft.setDestinationId(item, destinationId);
      added.push({...item, destinationId});
    }
    return added;
  };

  const changeOthers = async (items: Items, {destinations = []}: JourneyResponse) => {
    const savedIds = destinations.flatMap(({id}) => id ?? []);
    // Some may have been deleted on another device.
    const wanted = items.filter(({destinationId = ''}) => savedIds.includes(destinationId));
    const {changedDestinations} = getDestinationMutations(wanted, destinations);
    const changes = new Map(
      changedDestinations.map((destination) => [destination.destinationId, destination]),
    );
    const wantedIds = wanted.map(({destinationId = ''}) => destinationId);
    for (const {id, order} of planMoves(savedIds, wantedIds, [...changes.keys()])) {
      const {destinationId: _id, metadataChanged: _flag, ...params} = changes.get(id) ?? {};
      // If the same stop moves again, its other changes were already sent.
      changes.delete(id);
      if (!(await updateJourneyDestination({destinationId: id, params: {...params, order}})))
        return false;
    }
    return true;
  };

  return async (items: Items, read: () => JourneyResponse) => {
    if (!(await deleteRemoved(items, read()))) return undefined;
    const added = await addNew(items);
    return added && (await changeOthers(added, read())) ? added : undefined;
  };
}
