import {addDays, createDate, formatDatetoString} from '@/core/calendarDays';
import {
  getDefaultEncodedPeriodValues,
  getEncodedValue,
  decodePeriod,
} from '@/locations/prices/travelPeriod';
import type {FilterValue} from '../../filters';
import type {ChangeFilter} from '../../FiltersProvider';

type PeriodFilter = {field: string; type?: string; property?: string};
/** Called with a new period, instead of `onChange`. */
type Callback = (onChange: ChangeFilter, filter: PeriodFilter, text: string) => void;

type Props = {
  value?: FilterValue['value'];
  onChange: ChangeFilter;
  filter: PeriodFilter;
  toggleCallback?: Callback;
  onChangePeriodCallback?: Callback;
};

/** The logic of a control for the travel period. A period has at least one night. */
export function usePeriodFilter({
  value,
  onChange,
  filter,
  toggleCallback,
  onChangePeriodCallback,
}: Props) {
  const days = decodePeriod(value);
  const periodValues = days && {
    fromDate: createDate(days.fromDate),
    toDate: createDate(days.toDate),
  };

  const callOnChange: Callback = (_, {field, type, property}, text) =>
    onChange(field, text, type, property);

  const onToggle = () =>
    periodValues
      ? onChange(filter.field, undefined, filter.type, filter.property)
      : (toggleCallback ?? callOnChange)(onChange, filter, getDefaultEncodedPeriodValues());

  const changePeriod = (fromDate: Date, toDate: Date) => {
    const text = getEncodedValue({fromDate, toDate});
    if (text !== value) (onChangePeriodCallback ?? callOnChange)(onChange, filter, text);
  };
  const onChangeFromDate = (day: Date) => {
    if (!periodValues) return;
    const {toDate} = periodValues;
    changePeriod(day, isBefore(day, toDate) ? toDate : addDays(day, 1));
  };
  const onChangeToDate = (day: Date) => {
    if (!periodValues) return;
    const {fromDate} = periodValues;
    changePeriod(isBefore(fromDate, day) ? fromDate : addDays(day, -1), day);
  };

  return {
    onToggle,
    onChangeFromDate,
    onChangeToDate,
    isChecked: Boolean(periodValues),
    periodValues,
  };
}

const isBefore = (a: Date, b: Date) => formatDatetoString(a) < formatDatetoString(b);
