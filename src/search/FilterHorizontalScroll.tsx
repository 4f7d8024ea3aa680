import {useRef, useState} from 'react';
import {View} from 'react-native';
import {useLazyComponents} from '@/core/lazyComponents';
import {useIntl} from '@/i18n/IntlProvider';
import {DropdownCard} from '@/ui/overlays/DropdownCard';
import type {FilterSet, FilterValue} from './filters';
import {QuickFilters} from './quickFilters/QuickFilters';
import {createSharedScroll} from './quickFilters/sharedScroll';
import {useTravelDataFilter} from './quickFilters/useTravelDataFilter';

type Props = {
  filters: FilterSet;
  /** Opens the screen with all filters. */
  onFilterNavPress: () => void;
  /** Switches one filter on or off; the caller decides how. */
  handleAddFilter: (filter: FilterValue) => void;
  handleSetFilters?: (filters: FilterSet) => void;
  /** For a strip that floats over a map. */
  addShadow?: boolean;
};

const doNothing = () => {};

/** The quick filters, in a strip as wide as the screen. It has its own side margins. */
export function FilterHorizontalScroll({
  filters,
  onFilterNavPress,
  handleAddFilter,
  handleSetFilters = doNothing,
  addShadow = false,
}: Props) {
  const {formatMessage} = useIntl();
  const {travelDataFilterCard: TravelDataFilterCard} = useLazyComponents();
  const strip = useRef<View>(null);
  const [sharedScroll] = useState(createSharedScroll);
  const {isOpen, triggerProps, cardProps, closeTravelData} = useTravelDataFilter({
    filters,
    handleSetFilters,
  });
  const chips = (
    <QuickFilters
      filters={filters}
      travelDataProps={triggerProps}
      itemStyle={addShadow ? 'tr-shadow-xs' : 'shadow-[0_0_0_1px_#e5e5e5]'}
      sharedScroll={sharedScroll}
      onOpenAll={() => {
        closeTravelData('open_filters');
        onFilterNavPress();
      }}
      onSelect={(filter) => {
        closeTravelData('select_other_filter');
        handleAddFilter(filter);
      }}
    />
  );
  return (
    <>
      <View ref={strip} aria-hidden={isOpen}>
        {chips}
      </View>
      <DropdownCard
        isOpen={isOpen}
        label={formatMessage('quickfilters.label.travelData')}
        chipRow={strip}
        chips={chips}
        onClose={() => closeTravelData('tap_outside')}
      >
        {/* Reserves the card's height: browsers may still be loading its code. */}
        <View className="min-h-62">
          {TravelDataFilterCard && <TravelDataFilterCard {...cardProps} />}
        </View>
      </DropdownCard>
    </>
  );
}
