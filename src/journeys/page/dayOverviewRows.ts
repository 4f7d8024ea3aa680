import type {
  ActivityResponse as Activity,
  DestinationResponse as Destination,
} from '@/api/apiV2/types.gen';

/** What stands below each other on the way from the first day to the last. */
export type DayOverviewRow =
  | {type: 'destination'; key: string; destination: Destination; index: number}
  | {type: 'activity'; key: string; activity: Activity; destinationId: string};

export const buildRows = (destinations: readonly Destination[]): DayOverviewRow[] =>
  destinations.flatMap((destination, index) => {
    const destinationId = destination.id ?? '';
    return [
      {type: 'destination', key: `destination:${destinationId}`, destination, index},
      ...(destination.activities ?? []).map((activity) => ({
        type: 'activity' as const,
        key: `activity:${activity.id}`,
        activity,
        destinationId,
      })),
    ];
  });
