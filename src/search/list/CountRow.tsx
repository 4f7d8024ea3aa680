import {ActivityIndicator, View} from 'react-native';
import type {ListTotal} from '@/api/search/types.gen';
import {useIsOffline, useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {Text} from '@/ui/designSystem/Text';
import {Select} from '@/ui/pickers/Select';
import {offlineSortOptions, sortOptions, type SortOption} from '../sortOptions';
import {useNoResultsText} from '../useNoResultsText';

type SortValue = SortOption['value'];
type Props = {
  total?: ListTotal;
  isLoading: boolean;
  hasFailed: boolean;
  sortValue: SortValue;
  onSortChange: (value: SortValue) => void;
};

/** The number of sites, and a picker for their order. */
export function CountRow({total, isLoading, hasFailed, sortValue, onSortChange}: Props) {
  const {formatMessage} = useIntl();
  const {isConnected} = useNetworkInfo();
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
      <SortPicker value={sortValue} onChange={onSortChange} />
    </View>
  );
}

/** Replaces the whole row, since there is nothing to sort. */
const NoConnection = () => (
  <Text size="sm" role="alert" className="px-4">
    {useNoResultsText()}
  </Text>
);

function Count({value = 0, relation}: Partial<ListTotal>) {
  const {formatCount} = useIntl();
  const countText = <Text weight="semibold">{`${value}${relation === 'gte' ? '+' : ''}`}</Text>;
  return (
    <Text className="shrink">{formatCount('favorites.locations-count', value, countText)}</Text>
  );
}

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

const pickerStyle = {width: 148};
