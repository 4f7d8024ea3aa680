import {answerOf} from '@/api/answerOf';
import {getV1MeJourneys} from '@/api/apiV2';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {fetchJourney} from './useGetJourneyById';
import {useGetMeJourneys} from './useGetMeJourneys';
import {useMakeOnce} from './useMakeOnce';

/** `useMakeOnce` for journeys. If a response got lost, it finds the new journey by its name. */
export function useMakeJourneyOnce() {
  const {locale} = useIntl();
  const {myJourneys} = useGetMeJourneys().meJourneys;
  const makeOnce = useMakeOnce<readonly string[], Journey>();
  return (wanted: string, name: string | undefined, make: () => Promise<Journey>) =>
    makeOnce(wanted, {
      now: myJourneys,
      findSince: async (then) => {
        const {myJourneys: all = []} = await answerOf(getV1MeJourneys());
        const added = all.filter((id) => !then.includes(id));
        const journeys = await Promise.all(added.map((id) => fetchJourney(id, locale)));
        return journeys.find((journey) => journey.name === name);
      },
      make,
    });
}
