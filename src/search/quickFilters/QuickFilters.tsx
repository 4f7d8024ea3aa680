import {useEffect, useRef, type ComponentProps} from 'react';
import {ScrollView, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {FilterItem} from '@/ui/buttons/FilterItem';
import {cn} from '@/ui/cn';
import {useMouseDragScroll} from '@/ui/media/useMouseDragScroll';
import type {FilterSet, FilterValue} from '../filters';
import type {SharedScroll} from './sharedScroll';

type Props = {
  filters: FilterSet;
  travelDataProps: ComponentProps<typeof FilterItem>;
  itemStyle: string;
  onOpenAll: () => void;
  onSelect: (filter: FilterValue) => void;
  sharedScroll: SharedScroll;
};

/** The row of chips. The first opens all filters and stays where it is. */
export function QuickFilters({
  filters,
  travelDataProps,
  itemStyle,
  onOpenAll,
  onSelect,
  sharedScroll,
}: Props) {
  const {formatMessage} = useIntl();
  const row = useRef<ScrollView>(null);
  useMouseDragScroll(row);
  useEffect(() => sharedScroll.addRow(row.current), [sharedScroll]);
  const title = formatMessage('quickfilters.label.filters');
  return (
    <View className="flex-row items-center pl-4">
      <FilterItem
        isActive
        isNotMainBtn
        iconName="list"
        title={filters.length ? `${title} · ${filters.length}` : title}
        itemStyle={cn('z-10', itemStyle)}
        testProps={{id: 'FilterItems'}}
        onPress={onOpenAll}
      />
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        // Above and below is room for shadows, which the row would cut off; on the left the chips
        // slide under the first one.
        className="-my-2 -ml-5 flex-1"
        contentContainerClassName="gap-2 py-2 pr-4 pl-7"
        scrollEventThrottle={16}
        onScroll={({nativeEvent}) => sharedScroll.followScroll(nativeEvent.contentOffset.x)}
        onLayout={sharedScroll.align}
      >
        <FilterItem {...travelDataProps} itemStyle={itemStyle} />
        {chips.map(({field, value, label, ...itemProps}) => (
          <FilterItem
            key={field}
            {...itemProps}
            title={formatMessage(label)}
            isActive={filters.find((entry) => entry.field === field)?.value === value}
            itemStyle={itemStyle}
            onPress={() => onSelect({field, value, label})}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const chips = [
  {
    field: 'filters.price',
    value: '0-15',
    label: 'quickfilters.label.max15',
    testProps: {id: 'priceMaxFilter'},
  },
  {
    field: 'filters.rating',
    value: 3.5,
    label: 'quickfilters.label.3.5+',
    iconName: 'starRating',
    iconLeading: true,
    testProps: {id: 'ratingFilter'},
  },
] as const;
