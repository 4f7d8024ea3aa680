import {useStore} from 'react-redux';
import {getId} from '@/core/auth';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {RootState} from '@/core/store/draftReducer';
import {useIntl} from '@/i18n/IntlProvider';
import {useJourneyCaches} from '../../data/journeyCaches';
import {reuseEqualObjects} from './reuseEqualObjects';
import {fetchJourney} from '../../data/useGetJourneyById';
import {toEditsKey} from './journeyEdits';
import type {JourneyRecord} from './sendEdits';

/** Returns a function that gives access to a saved journey, for changes by its author. */
export function useJourneyRecord() {
  const {locale} = useIntl();
  const store = useStore<RootState>();
  const {readJourney, changeJourney} = useJourneyCaches();

  return useStableCallback((id: string): JourneyRecord => {
    const getAuthor = () => getId(store.getState());
    const author = getAuthor();
    const refresh = async () => {
      const before = readJourney(id);
      // Only the permalink request returns the route's coordinates. Keep those in the cache.
      const {routeCoordinates: _routeCoordinates, ...fresh} = await fetchJourney(id, locale);
      // This response may be older than the changes made since the request was sent.
      if (readJourney(id) !== before) return refresh();
      changeJourney(id, (journey) => reuseEqualObjects(journey, {...journey, ...fresh}));
      return readJourney(id) ?? fresh;
    };
    return {
      id,
      locale,
      key: toEditsKey(id, author),
      isAuthorSignedIn: () => getAuthor() === author,
      read: () => readJourney(id),
      change: (change) => changeJourney(id, change),
      refresh,
    };
  });
}
