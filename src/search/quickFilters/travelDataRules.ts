import {addDays, daysBetween} from '@/core/calendarDays';
import {getEncodedValue} from '@/locations/prices/travelPeriod';
import {FiltersFieldTypes, type FilterSet} from '../filters';

const {BOOKABLE, DATE} = FiltersFieldTypes;

/** The values on the travel data card, before they are applied. */
export type TravelDraft = {
  startDate: Date;
  endDate: Date;
  adults: number;
  children: number;
  pets: number;
  isBookable: boolean;
};

/** A stay has at least one night. */
export const withAtLeastOneNight = (draft: TravelDraft): TravelDraft =>
  daysBetween(draft.startDate, draft.endDate) > 0
    ? draft
    : {...draft, endDate: addDays(draft.startDate, 1)};

export const isBookableOnly = (filters: FilterSet) =>
  filters.some(({field, value}) => field === BOOKABLE && value === true);

/** Also changes a period that was set on the filter screen: a search can have only one. */
export const addTravelDataToFilters = (filters: FilterSet, draft: TravelDraft): FilterSet => {
  const {startDate: fromDate, endDate: toDate} = draft;
  const others = filters
    .filter(({field}) => field !== BOOKABLE)
    .map((entry) =>
      entry.field === DATE ? {...entry, value: getEncodedValue({fromDate, toDate})} : entry,
    );
  return draft.isBookable
    ? [...others, {field: BOOKABLE, value: true, label: 'quickfilters.label.bookable'}]
    : others;
};

export const removeTravelDataFromFilters = (filters: FilterSet) =>
  filters.filter(({field}) => field !== BOOKABLE && field !== DATE);
