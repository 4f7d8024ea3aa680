import {useBookingSettings} from '@/bookings/BookingSettingsContext';
import {createDate, formatDatetoString} from '@/core/calendarDays';
import {log} from '@/core/log';
import {decodePeriod} from '@/locations/prices/travelPeriod';
import type {FilterContent} from '../filters';

/** The period isn't only a filter: the booking forms use the same dates. */
export function useSetTravelDates() {
  const {setStartDate, setEndDate, setAppliedTravelData} = useBookingSettings();
  return (value?: FilterContent) => {
    if (!value) return setAppliedTravelData(false);
    const period = decodePeriod(value);
    if (!period) return log.error('Failed to sync booking settings dates from filters screen');
    // A saved filter can be old. It still finds sites, but nothing can be booked for past days.
    if (period.fromDate < formatDatetoString(new Date())) return setAppliedTravelData(false);
    setStartDate(createDate(period.fromDate));
    setEndDate(createDate(period.toDate));
    setAppliedTravelData(true);
  };
}
