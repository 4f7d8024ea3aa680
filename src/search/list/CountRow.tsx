import {useEffect, useRef} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useIsFocused} from '@react-navigation/native';
import type {ListTotal} from '@/api/search/types.gen';
import {useIsOffline, useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import {announce} from '@/platform/screenReader';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';
import {Select} from '@/ui/pickers/Select';
import {offlineSortOptions, sortOptions, type SortOption} from '../sortOptions';
import {useNoResultsText} from '../useNoResultsText';

type SortValue = SortOption['value'];
type Props = {
  total?: ListTotal;
  isLoading: boolean;
  hasFailed: boolean;
  /** Changes with each new search, but not with further pages of its results. */
  searchKey: string;
  sortValue: SortValue;
  onSortChange: (value: SortValue) => void;
  /** Replaces the picker after a failure. Not given if the list itself has such a button. */
  onRetry?: () => void;
};

/** The number of sites, and a picker for their order. */
export function CountRow({
  total,
  isLoading,
  hasFailed,
  searchKey,
  sortValue,
  onSortChange,
  onRetry,
}: Props) {
  const {formatMessage} = useIntl();
  const {isConnected} = useNetworkInfo();
  useAnnouncedTotal(isLoading || hasFailed ? undefined : total, searchKey);
  if (hasFailed && isConnected === false) return <NoConnection />;
  return (
    <View className="flex-row items-center justify-between gap-3 px-4">
      {isLoading ? (
        <ActivityIndicator colorClassName="accent-brand-tr-green" />
      ) : hasFailed ? (
        <Text size="sm" role="alert" className="flex-1">
          {formatMessage('error.general')}
        </Text>
      ) : (
        <Count {...total} />
      )}
      {hasFailed && !isLoading && onRetry ? (
        <TRButton
          variant="secondary"
          size="compact"
          title={formatMessage('general.button.retry')}
          onPress={onRetry}
        />
      ) : (
        <SortPicker value={sortValue} onChange={onSortChange} />
      )}
    </View>
  );
}

/** Replaces the whole row, since there is nothing to sort. */
const NoConnection = () => (
  <Text size="sm" role="alert" className="px-4">
    {useNoResultsText()}
  </Text>
);

/** Screen readers say the total once for each search, as soon as the list is visible. */
function useAnnouncedTotal(total: ListTotal | undefined, searchKey: string) {
  const {formatCount} = useIntl();
  const isVisible = useIsFocused();
  const announcedSearch = useRef<string>(undefined);
  useEffect(() => {
    if (!total || !isVisible || announcedSearch.current === searchKey) return;
    announcedSearch.current = searchKey;
    announce(formatCount('favorites.locations-count', total.value, toText(total)));
  }, [total, isVisible, searchKey, formatCount]);
}

function Count({value = 0, relation}: Partial<ListTotal>) {
  const {formatCount} = useIntl();
  const countText = <Text weight="semibold">{toText({value, relation})}</Text>;
  return (
    <Text className="shrink">{formatCount('favorites.locations-count', value, countText)}</Text>
  );
}

const toText = ({value, relation}: Partial<ListTotal>) =>
  `${value}${relation === 'gte' ? '+' : ''}`;

type SortPickerProps = {value: SortValue; onChange: (value: SortValue) => void};

function SortPicker({value, onChange}: SortPickerProps) {
  const {logEvent} = useAnalytics();
  const isOffline = useIsOffline();
  const items = isOffline ? offlineSortOptions : sortOptions;
  const chosen = items.find((item) => item.value.sortBy === value.sortBy);
  return (
    <Select
      items={items}
      // Links can ask for "newest", which doesn't exist offline.
      initialSort={chosen?.type ?? 'RELEVANCE'}
      iconName="dropdown"
      style={pickerStyle}
      onChange={(next) => {
        logEvent(ANALYTICS_EVENT.SORT_CHANGE, {sortBy: next.sortBy, order: next.sortOrder});
        onChange(next);
      }}
    />
  );
}

const pickerStyle = {minWidth: 148, flexShrink: 1};
