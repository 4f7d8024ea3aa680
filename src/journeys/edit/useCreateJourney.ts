import {unwrapResponse, ServiceError} from '@/api/unwrapResponse';
import {postV1Journeys, putV1JourneysByIdDetails} from '@/api/apiV2';
import type {CreateJourneyRequest, DestinationResponse} from '@/api/apiV2/types.gen';
import {useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {toast} from '@/ui/toast';
import {mapDestinations} from './destinationRequests';
import {useJourneyCaches} from '../data/journeyCaches';
import type {JourneyItem} from '../data/journeyItem';
import {normalizeRouteInfo} from '../data/routeInfo';
import {useMutation} from './useMutation';
import {useCreateJourneyOnce} from './useCreateJourneyOnce';

type NewJourney = Pick<CreateJourneyRequest, 'name' | 'isPublic' | 'tags' | 'routeOptions'> & {
  distanceKm?: number | null;
  durationMinutes?: number | null;
  journeyItems: readonly JourneyItem[];
};

/**
 * `createJourney` resolves with the new journey, or with null after an error toast. If `signal`
 * cancels it, there is no toast. The next call then finds the journey if it was created anyway.
 */
export function useCreateJourney() {
  const {locale} = useIntl();
  const userId = useUserId();
  const createOnce = useCreateJourneyOnce();
  const {addNewJourney, refetchLists} = useJourneyCaches();
  const [create, state] = useMutation(
    'Failed to create journey',
    async (
      {distanceKm, durationMinutes, journeyItems, ...fields}: NewJourney,
      signal: AbortSignal,
    ) => {
      const headers = {'Accept-Language': locale};
      const routeInfo = normalizeRouteInfo(distanceKm, durationMinutes);
      const details = {...fields, isDraft: false, routeInfo};
      const destinations = mapDestinations(journeyItems);
      const stops = describeStops(destinations);
      const journey = await createOnce(stops, {
        find: async (added) => {
          const id = added.find((candidate) => describeStops(candidate.destinations) === stops)?.id;
          // The user may have changed the details since the first attempt.
          return id
            ? unwrapResponse(putV1JourneysByIdDetails({path: {id}, body: details, headers, signal}))
            : undefined;
        },
        create: () =>
          unwrapResponse(postV1Journeys({body: {...details, destinations}, headers, signal})),
      });
      addNewJourney(journey?.id, userId);
      return journey;
    },
    {
      onFailure: (failure, text1) => {
        if ((failure as Error).name === 'AbortError') return;
        toast.show({type: 'error', text1, text2: findReason(failure)});
      },
      refetch: () => refetchLists(),
    },
  );
  const createJourney = async (journey: NewJourney, signal: AbortSignal) =>
    (await create(journey, signal)) ?? null;
  return {createJourney, ...state};
}

/** This operation also responds with errors that are only a message or a plain text. */
const findReason = (failure: unknown) => {
  if (!(failure instanceof ServiceError)) return undefined;
  const {reason, body} = failure;
  // A gateway responds with an HTML page if it can't reach the service.
  if (typeof body === 'string') return body.trimStart().startsWith('<') ? undefined : body;
  const {message} = (body ?? {}) as {message?: unknown};
  return reason?.message ?? (typeof message === 'string' ? message : undefined);
};

/**
 * Titles and nights. If the user changes them after a lost response, a new journey is created, since
 * `find` updates only the details.
 */
const describeStops = (destinations: Pick<DestinationResponse, 'title' | 'nights'>[] = []) =>
  destinations.map(({title, nights}) => `${title}: ${nights}`).join('\n');
