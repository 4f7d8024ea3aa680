import {FlatList, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {Text} from '@/ui/designSystem/Text';
import {cardList} from '@/ui/rows/cardList';
import {useGetJourneysByIds} from '../data/useGetJourneysByIds';
import {useGetMeJourneys} from '../data/useGetMeJourneys';
import {JourneyCardSkeletons} from './JourneyCardSkeleton';
import {ListedJourney} from './ListedJourney';
import {ListFailure} from './ListFailure';
import type {OnScroll} from './useCollapsedLabel';
import {usePullToRefresh} from './usePullToRefresh';
import {useTabEvent} from './useTabEvent';

type Props = {onScroll?: OnScroll};

/** The traveller's own journeys, the newest first. */
export function MyJourneysTab({onScroll}: Props) {
  const {formatMessage} = useIntl();
  useTabEvent(ANALYTICS_EVENT.JOURNEYS_TAB_MY_JOURNEYS);
  const mine = useGetMeJourneys();
  const list = useGetJourneysByIds(mine.myJourneyIds, 'newest');
  const refresh = usePullToRefresh(mine.mutate, list.mutate);
  const hasFailed = !!(mine.error ?? list.error);
  return (
    <FlatList
      {...cardList}
      {...refresh}
      data={list.journeys}
      keyExtractor={({id}) => id}
      renderItem={({item}) => <ListedJourney journey={item} fullWidth reportsReactions />}
      ListHeaderComponent={mine.isLoading || list.isLoading ? JourneyCardSkeletons : undefined}
      ListEmptyComponent={
        hasFailed ? (
          <ListFailure onRetry={refresh.onRefresh} />
        ) : (
          <View className="items-center py-6">
            <Text color="secondary">{formatMessage('journeys.myJourneys.empty')}</Text>
          </View>
        )
      }
      contentContainerClassName="gap-3 px-4 pt-3 pb-20"
      onScroll={onScroll}
      scrollEventThrottle={16}
    />
  );
}
