import {randomInt} from 'node:crypto';
import type {BookingResponse} from '@/api/apiV2/types.gen';
import {addDays, createDate, formatDatetoString} from '@/core/calendarDays';
import {formatCurrency} from '@/i18n/formatValues';
import {siteBySitecode} from '../apiV1/lookUp';
import type {State} from '../state';
import type {Locale} from '../world/model';
import {world} from '../world/world';

interface Booking {
  id: string;
  userId: string;
  /** Begins with the sitecode. Only that, if the site has no rental units. */
  unitId: string;
  arrivalDate: string;
  nights: number;
  totalPrice: number;
  /** Missing for euros. */
  currency?: string;
  status: 'CONFIRMED' | 'CANCELLED';
}

export type SeedBooking = Omit<Booking, 'userId' | 'arrivalDate'> & {daysUntilArrival: number};

const bookingsIn = (state: State) => state.collection<Booking>('bookings');

export const saveBooking = (
  state: State,
  userId: string,
  {daysUntilArrival, ...booking}: SeedBooking,
) =>
  bookingsIn(state).set(booking.id, {
    ...booking,
    userId,
    arrivalDate: formatDatetoString(addDays(new Date(), daysUntilArrival)),
  });

/** Books a stay under a new number. */
export const addBooking = (state: State, booking: Omit<Booking, 'id' | 'status'>) => {
  const id = `TR-${randomInt(100_000, 1_000_000_000)}`;
  bookingsIn(state).set(id, {...booking, id, status: 'CONFIRMED'});
};

/** The latest stay first. */
export const bookingsOf = (state: State, userId: string, locale: Locale): BookingResponse[] =>
  [...bookingsIn(state).values()]
    .filter((booking) => booking.userId === userId)
    .sort((one, other) => other.arrivalDate.localeCompare(one.arrivalDate))
    .map(({id, unitId, arrivalDate, nights, totalPrice, currency = 'EUR', status}) => ({
      id,
      status,
      rentalUnitName: nameOf(unitId, locale),
      arrivalDate,
      departureDate: formatDatetoString(addDays(createDate(arrivalDate), nights)),
      formattedPrice: formatCurrency(locale, totalPrice, currency),
    }));

const nameOf = (unitId: string, locale: Locale) => {
  const site = siteBySitecode(unitId.split('-')[0]);
  const unit = world.rentalUnitsOf(site).find(({id}) => id === unitId);
  return [unit?.names[locale], site.name].filter(Boolean).join(', ');
};
