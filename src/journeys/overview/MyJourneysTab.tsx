import {FlatList, View} from 'react-native';
import {useIsTokenLoading} from '@/core/useIsTokenLoading';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {Text} from '@/ui/designSystem/Text';
import {cardListProps} from '@/ui/rows/cardListProps';
import {ListFailure} from '@/ui/rows/ListFailure';
import {useGetJourneysByIds} from '../data/useGetJourneysByIds';
import {useGetMeJourneys} from '../data/useGetMeJourneys';
import {JourneyCardSkeletons} from './JourneyCardSkeleton';
import {ListedJourney} from './ListedJourney';
import type {OnScroll} from './useCollapsedLabel';
import {usePullToRefresh} from './usePullToRefresh';
import {useLogOnFocus} from './useLogOnFocus';

type Props = {onScroll?: OnScroll};

/** The traveller's own journeys, the newest first. */
export function MyJourneysTab({onScroll}: Props) {
  const {formatMessage} = useIntl();
  useLogOnFocus(ANALYTICS_EVENT.JOURNEYS_TAB_MY_JOURNEYS);
  const meJourneys = useGetMeJourneys();
  const list = useGetJourneysByIds(meJourneys.myJourneyIds, 'newest');
  const refresh = usePullToRefresh(meJourneys.mutate, list.mutate);
  const hasFailed = !!(meJourneys.error ?? list.error);
  // Without the token, the journeys aren't requested yet.
  const isWaiting = useIsTokenLoading();
  const isLoading = isWaiting || meJourneys.isLoading || list.isLoading;
  return (
    <FlatList
      {...cardListProps}
      {...refresh}
      data={list.journeys}
      keyExtractor={({id}) => id}
      renderItem={({item}) => <ListedJourney journey={item} fullWidth reportsReactions />}
      ListEmptyComponent={
        isLoading ? (
          <JourneyCardSkeletons />
        ) : hasFailed ? (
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
