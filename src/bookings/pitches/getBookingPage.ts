import {isWebAddress} from '@/ui/webView/pageRules';
import type {BookingSettings} from '../BookingSettingsContext';

/** The page of a unit with the stay in its address; none for what is no address of a page. */
export function getBookingPage(
  bookingsURL: string | null | undefined,
  {adults, children, pets, startDate, endDate}: BookingSettings['query'],
) {
  if (!bookingsURL || !isWebAddress(bookingsURL) || !URL.canParse(bookingsURL)) return undefined;
  const page = new URL(bookingsURL);
  const stay = {
    amountAdults: adults,
    amountChildren: children,
    amountPets: pets,
    arrivalDate: startDate,
    departureDate: endDate,
  };
  for (const [name, value] of Object.entries(stay)) page.searchParams.set(name, String(value));
  return page.href;
}
