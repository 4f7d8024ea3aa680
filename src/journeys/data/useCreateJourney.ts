import {answerOf, ServiceError} from '@/api/answerOf';
import {postV1Journeys} from '@/api/apiV2';
import type {CreateJourneyRequest} from '@/api/apiV2/types.gen';
import {useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {toast} from '@/ui/toast';
import {mapDestinations} from './destinationRequests';
import {useJourneyCaches} from './journeyCaches';
import type {JourneyItem} from './journeyItem';
import {normalizeRouteInfo} from './routeInfo';
import {useChange} from './useChange';
import {useMakeJourneyOnce} from './useMakeJourneyOnce';

type NewJourney = Pick<CreateJourneyRequest, 'name' | 'isPublic' | 'tags' | 'routeOptions'> & {
  distanceKm?: number | null;
  durationMinutes?: number | null;
  journeyItems: readonly JourneyItem[];
};

/** `createJourney` resolves with the new journey, or with null after an error toast. */
export function useCreateJourney() {
  const {locale} = useIntl();
  const userId = useUserId();
  const makeOnce = useMakeJourneyOnce();
  const {welcomeJourney, askForLists} = useJourneyCaches();
  const [create, state] = useChange(
    'Failed to create journey',
    async ({distanceKm, durationMinutes, journeyItems, ...fields}: NewJourney) => {
      const body: CreateJourneyRequest = {
        ...fields,
        isDraft: false,
        routeInfo: normalizeRouteInfo(distanceKm, durationMinutes),
        destinations: mapDestinations(journeyItems),
      };
      const journey = await makeOnce(JSON.stringify(body), body.name, () =>
        answerOf(postV1Journeys({body, headers: {'Accept-Language': locale}})),
      );
      welcomeJourney(journey?.id, userId);
      return journey;
    },
    {
      tell: (failure, text1) => {
        const text2 = failure instanceof ServiceError ? failure.reason?.message : undefined;
        toast.show({type: 'error', text1, text2});
      },
      lookAgain: () => askForLists(),
    },
  );
  const createJourney = async (journey: NewJourney) => (await create(journey)) ?? null;
  return {createJourney, ...state};
}
