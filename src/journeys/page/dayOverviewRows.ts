import type {
  ActivityResponse as Activity,
  DestinationResponse as Destination,
} from '@/api/apiV2/types.gen';

export type DayOverviewRow = {key: string; destinationId: string} & (
  | {type: 'destination'; destination: Destination; index: number}
  | {type: 'activity'; activity: Activity}
  | {type: 'add-activity'}
);

export const buildRows = (
  destinations: readonly Destination[],
  editMode: boolean,
): DayOverviewRow[] =>
  destinations.flatMap((destination, index) => {
    const {id: destinationId = '', activities = []} = destination;
    const toKey = (type: DayOverviewRow['type'], id = destinationId) => `${type}:${id}`;
    return [
      {type: 'destination', key: toKey('destination'), destinationId, destination, index},
      ...activities.map((activity) => ({
        type: 'activity' as const,
        key: toKey('activity', activity.id),
        destinationId,
        activity,
      })),
      ...(editMode
        ? [{type: 'add-activity' as const, key: toKey('add-activity'), destinationId}]
        : []),
    ];
  });

/** A dropped activity belongs to the stop above it. If there is none, it goes to the first stop. */
export function findDropTarget(droppedKey: string, keys: readonly string[]) {
  const above = keys.slice(0, keys.indexOf(droppedKey));
  const stop = above.findLastIndex(isDestination);
  const destination = above[stop] ?? keys.find(isDestination) ?? '';
  return {
    activityId: toId(droppedKey),
    destinationId: toId(destination),
    order: above.slice(stop + 1).filter((key) => key.startsWith('activity:')).length + 1,
  };
}

const isDestination = (key: string) => key.startsWith('destination:');
const toId = (key: string) => key.slice(key.indexOf(':') + 1);
