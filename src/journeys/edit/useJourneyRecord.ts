import {useStore} from 'react-redux';
import {getId} from '@/core/auth';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {RootState} from '@/core/store/draftReducer';
import {useIntl} from '@/i18n/IntlProvider';
import {useJourneyCaches} from '../data/journeyCaches';
import {keepSame} from '../data/keepSame';
import {fetchJourney} from '../data/useGetJourneyById';
import {toEditsKey} from './journeyEdits';
import type {JourneyRecord} from './sendEdits';

/** Opens a journey for its author to change. */
export function useJourneyRecord() {
  const {locale} = useIntl();
  const store = useStore<RootState>();
  const {readJourney, changeJourney} = useJourneyCaches();

  return useStableCallback((id: string): JourneyRecord => {
    const getAuthor = () => getId(store.getState());
    const author = getAuthor();
    const refresh = async () => {
      const before = readJourney(id);
      // The way is told by the journey's link only, and would be empty here.
      const {routeCoordinates: _way, ...fresh} = await fetchJourney(id, locale);
      // What was answered meanwhile this one may not know.
      if (readJourney(id) !== before) return refresh();
      changeJourney(id, (journey) => keepSame(journey, {...journey, ...fresh}));
      return readJourney(id) ?? fresh;
    };
    return {
      id,
      locale,
      key: toEditsKey(id, author),
      isAuthorHere: () => getAuthor() === author,
      read: () => readJourney(id),
      change: (change) => changeJourney(id, change),
      refresh,
    };
  });
}
