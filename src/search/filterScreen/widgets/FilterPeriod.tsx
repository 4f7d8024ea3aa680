import {useRef, useState} from 'react';
import {View} from 'react-native';
import {addDays} from '@/core/calendarDays';
import type {FilterContent} from '../../filters';
import {PeriodDatePicker} from './PeriodDatePicker';
import {ToggleSwitch} from './ToggleSwitch';
import {usePeriodFilter} from './usePeriodFilter';

type Props = {
  filterData: {field: string};
  activeFilter?: FilterContent;
  /** Gets the text of a period, or nothing when the traveller has switched it off. */
  onChangeDate: (period?: string) => void;
};

/** A switch for "open on these dates", followed by the dates while it is on. */
export function FilterPeriod({filterData, activeFilter, onChangeDate}: Props) {
  const [today] = useState(() => new Date());
  /** Restored when the traveller switches the filter on again. */
  const lastPeriod = useRef<string>(undefined);
  const {isChecked, periodValues, onToggle, onChangeFromDate, onChangeToDate} = usePeriodFilter({
    value: activeFilter,
    filter: filterData,
    toggleCallback: (_, __, tonight) => onChangeDate(lastPeriod.current ?? tonight),
    onChange: (_, period) => {
      if (!period) lastPeriod.current = activeFilter as string;
      onChangeDate(period as string | undefined);
    },
  });
  return (
    <View>
      <ToggleSwitch
        text="filters.label.travelingPeriod.title"
        isEnabled={isChecked}
        onValueChange={onToggle}
      />
      {periodValues && (
        <View className="gap-3 pt-1 pb-4">
          <PeriodDatePicker
            title="filters.label.travelingPeriod.from"
            value={periodValues.fromDate}
            minimumDate={today}
            onChange={onChangeFromDate}
          />
          <PeriodDatePicker
            title="filters.label.travelingPeriod.to"
            value={periodValues.toDate}
            minimumDate={addDays(periodValues.fromDate, 1)}
            onChange={onChangeToDate}
          />
        </View>
      )}
    </View>
  );
}
