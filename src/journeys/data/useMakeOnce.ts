import {useState} from 'react';
import {answerOf} from '@/api/answerOf';
import {getV1MeJourneys} from '@/api/apiV2';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import type {Locale} from '@/core/configs/configsSlice';
import {useIntl} from '@/i18n/IntlProvider';
import {fetchJourney} from './useGetJourneyById';
import {useGetMeJourneys} from './useGetMeJourneys';

/**
 * For what gives the user a new journey of some name. If only the answer got lost, the next attempt at
 * the same finds the journey and makes no second one.
 */
export function useMakeOnce() {
  const {locale} = useIntl();
  const {myJourneys} = useGetMeJourneys().meJourneys;
  /** The user's journeys when something was first sent, as long as no answer has come. */
  const [before] = useState(() => new Map<string, readonly string[] | undefined>());
  return async (wanted: string, name: string | undefined, make: () => Promise<Journey>) => {
    const earlier = before.get(wanted);
    const unheard = earlier && (await findAdded(earlier, name, locale));
    before.set(wanted, earlier ?? myJourneys);
    const journey = unheard ?? (await make());
    before.delete(wanted);
    return journey;
  };
}

async function findAdded(earlier: readonly string[], name: string | undefined, locale: Locale) {
  const {myJourneys = []} = await answerOf(getV1MeJourneys());
  const added = myJourneys.filter((id) => !earlier.includes(id));
  const journeys = await Promise.all(added.map((id) => fetchJourney(id, locale)));
  return journeys.find((journey) => journey.name === name);
}
