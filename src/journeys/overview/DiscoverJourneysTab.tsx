import {useState} from 'react';
import {FlatList, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {Text} from '@/ui/designSystem/Text';
import {cardListProps} from '@/ui/rows/cardListProps';
import {ListFailure} from '@/ui/rows/ListFailure';
import {useJourneyFiltersStore} from '../data/journeyFiltersStore';
import type {JourneysSortBy} from '../data/journeysQuery';
import type {JourneyDeeplinkParams} from '../data/parseJourneyDeeplinkParams';
import {useGetJourneys} from '../data/useGetJourneys';
import {useGetMeJourneys} from '../data/useGetMeJourneys';
import {ExploreJourneysCard} from './ExploreJourneysCard';
import {FeaturedJourneys} from './FeaturedJourneys';
import {JourneyCardSkeletons} from './JourneyCardSkeleton';
import {JourneyFilters} from './JourneyFilters';
import {JourneysCountRow} from './JourneysCountRow';
import {ListedJourney} from './ListedJourney';
import type {OnScroll} from './useCollapsedLabel';
import {useDeeplinkFilters} from './useDeeplinkFilters';
import {usePullToRefresh} from './usePullToRefresh';
import {useLogOnFocus} from './useLogOnFocus';

type Props = {
  /** The filters of the link that has opened the overview. */
  deeplinkParams?: JourneyDeeplinkParams;
  onScroll?: OnScroll;
};

/** The journeys that other travellers share. */
export function DiscoverJourneysTab({deeplinkParams, onScroll}: Props) {
  const {formatMessage} = useIntl();
  const [sortBy, setSortBy] = useState<JourneysSortBy>('relevance');
  useDeeplinkFilters(deeplinkParams, setSortBy);
  useLogOnFocus(ANALYTICS_EVENT.JOURNEYS_TAB_DISCOVER);
  const isOnlyFavorites = useJourneyFiltersStore((store) => store.quickFilters.favorites);
  const meJourneys = useGetMeJourneys();
  const journeyIds = isOnlyFavorites ? meJourneys.favorites : undefined;
  const search = useGetJourneys({sortBy, journeyIds});
  const {featuredJourneys, regularJourneys} = search;
  const isLoading = search.isLoading || (isOnlyFavorites && meJourneys.isLoading);
  const error = search.error ?? (isOnlyFavorites && meJourneys.error);
  const hasFailed = !!error && !regularJourneys.length;
  const refresh = usePullToRefresh(meJourneys.mutate, search.mutate);
  return (
    <FlatList
      {...cardListProps}
      {...refresh}
      data={isLoading ? [] : regularJourneys}
      keyExtractor={({id}) => id}
      renderItem={({item}) => (
        <View className="px-4">
          <ListedJourney journey={item} fullWidth />
        </View>
      )}
      ListHeaderComponent={
        <View className="gap-4 pt-3">
          <JourneyFilters />
          <ExploreJourneysCard />
          {isLoading && <JourneyCardSkeletons className="px-4" />}
          {!isLoading && featuredJourneys.length > 0 && (
            <FeaturedJourneys journeys={featuredJourneys} />
          )}
          {!isLoading && !hasFailed && (
            <JourneysCountRow
              count={regularJourneys.length}
              sortBy={sortBy}
              onSortChange={setSortBy}
            />
          )}
        </View>
      }
      ListEmptyComponent={
        isLoading ? undefined : hasFailed ? (
          <ListFailure onRetry={refresh.onRefresh} />
        ) : featuredJourneys.length ? undefined : (
          <Text color="secondary" className="px-4">
            {formatMessage('journeys.discover.noResults')}
          </Text>
        )
      }
      contentContainerClassName="gap-3 pb-20"
      onScroll={onScroll}
      scrollEventThrottle={16}
    />
  );
}
