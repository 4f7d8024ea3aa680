import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {Text} from '@/ui/designSystem/Text';
import {Select, type SortOption} from '@/ui/pickers/Select';
import type {JourneysSortBy} from '../data/journeysQuery';

type Props = {
  count: number;
  sortBy: JourneysSortBy;
  onSortChange: (sortBy: JourneysSortBy) => void;
};

/** The number of journeys, without the featured ones, and a menu to sort them. */
export function JourneysCountRow({count, sortBy, onSortChange}: Props) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  return (
    <View className="flex-row items-center justify-between gap-3 px-4">
      <Text role="heading" className="shrink">
        <Text size="xl" weight="semibold" color="brand">
          {count}
        </Text>{' '}
        {formatMessage('journeys.discover.journeysFound')}
      </Text>
      <Select
        items={sortOptions}
        initialSort={sortBy}
        iconName="dropdown"
        style={wide}
        onChange={(next) => {
          logEvent(ANALYTICS_EVENT.JOURNEYS_SORT_APPLIED, next);
          onSortChange(next.sortBy);
        }}
      />
    </View>
  );
}

const sortOptions: readonly SortOption<{sortBy: JourneysSortBy}>[] = [
  {type: 'relevance', label: 'poi.sort.relevance', value: {sortBy: 'relevance'}},
  {type: 'newest', label: 'poi.sort.created', value: {sortBy: 'newest'}},
];
const wide = {minWidth: 148, flexShrink: 1};
