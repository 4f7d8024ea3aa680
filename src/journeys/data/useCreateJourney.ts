import {useState} from 'react';
import {answerOf, ServiceError} from '@/api/answerOf';
import {getV1MeJourneys, postV1Journeys} from '@/api/apiV2';
import type {CreateJourneyRequest} from '@/api/apiV2/types.gen';
import type {Locale} from '@/core/configs/configsSlice';
import {useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {toast} from '@/ui/toast';
import {mapDestinations} from './destinationRequests';
import {useJourneyCaches} from './journeyCaches';
import type {JourneyItem} from './journeyItem';
import {normalizeRouteInfo} from './routeInfo';
import {useChange} from './useChange';
import {fetchJourney} from './useGetJourneyById';
import {useGetMeJourneys} from './useGetMeJourneys';

type NewJourney = Pick<CreateJourneyRequest, 'name' | 'isPublic' | 'tags' | 'routeOptions'> & {
  distanceKm?: number | null;
  durationMinutes?: number | null;
  journeyItems: readonly JourneyItem[];
};

/**
 * Gives the new journey, or null after saying that there is none. If only the answer got lost, the next
 * attempt finds the journey and makes no second one.
 */
export function useCreateJourney() {
  const {locale} = useIntl();
  const userId = useUserId();
  const {myJourneys} = useGetMeJourneys().meJourneys;
  const {welcomeJourney, askForLists} = useJourneyCaches();
  /** The user's journeys when this one was first sent, as long as no answer has come. */
  const [before] = useState(() => new Map<string, readonly string[] | undefined>());
  const [create, state] = useChange(
    'Failed to create journey',
    async ({distanceKm, durationMinutes, journeyItems, ...fields}: NewJourney) => {
      const body: CreateJourneyRequest = {
        ...fields,
        isDraft: false,
        routeInfo: normalizeRouteInfo(distanceKm, durationMinutes),
        destinations: mapDestinations(journeyItems),
      };
      const wanted = JSON.stringify(body);
      const earlier = before.get(wanted);
      const unheard = earlier && (await findAdded(earlier, body.name, locale));
      before.set(wanted, earlier ?? myJourneys);
      const journey =
        unheard ?? (await answerOf(postV1Journeys({body, headers: {'Accept-Language': locale}})));
      before.delete(wanted);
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

/** The user's own journey of that name which wasn't among the earlier ones. */
async function findAdded(earlier: readonly string[], name: string, locale: Locale) {
  const {myJourneys = []} = await answerOf(getV1MeJourneys());
  const added = myJourneys.filter((id) => !earlier.includes(id));
  const journeys = await Promise.all(added.map((id) => fetchJourney(id, locale)));
  return journeys.find((journey) => journey.name === name);
}
