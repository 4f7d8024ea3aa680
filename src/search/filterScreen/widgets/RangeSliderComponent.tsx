import {useState} from 'react';
import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {Text} from '@/ui/designSystem/Text';
import type {FilterContent} from '../../filters';
import {GroupTitle} from './GroupTitle';
import {RangeSlider, type Range} from './RangeSlider';

type Props = {
  min: number;
  max: number;
  title: MessageId;
  /** Such as "10-50". */
  activeFilter?: FilterContent;
  changeFilters: (range: string) => void;
};

/** A price slider. The filter changes when the traveller lets go of a thumb. */
export function RangeSliderComponent({min, max, title, activeFilter, changeFilters}: Props) {
  const {formatMessage, formatPriceRange} = useIntl();
  const [draggedRange, setDraggedRange] = useState<Range>();
  const shownRange = draggedRange ?? readRange(activeFilter) ?? [min, max];
  const label = formatMessage(title);
  return (
    <View className="gap-3">
      <View className="flex-row items-center justify-between gap-3">
        <GroupTitle>{title}</GroupTitle>
        <Text>{formatPriceRange(...shownRange)}</Text>
      </View>
      {/* The thumbs may reach into the page's margins, which makes the track wider. */}
      <View className="-mx-2">
        <RangeSlider
          min={min}
          max={max}
          value={shownRange}
          labels={[`${label} ≥`, `${label} ≤`]}
          onMove={setDraggedRange}
          onDone={(range) => {
            setDraggedRange(undefined);
            changeFilters(range.join('-'));
          }}
        />
      </View>
    </View>
  );
}

const readRange = (text?: FilterContent): Range | undefined => {
  const [, low, high] = /^(\d+)-(\d+)$/.exec(typeof text === 'string' ? text : '') ?? [];
  return low && high ? [Number(low), Number(high)] : undefined;
};
