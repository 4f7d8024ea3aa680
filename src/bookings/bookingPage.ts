import {withoutQuery} from '@/core/log';
import {isWebAddress} from '@/ui/webView/pageRules';
import type {BookingSettings} from './BookingSettingsContext';

type Stay = BookingSettings['query'];

/** What the booking pages of units call the stay. */
const parameters = {
  amountAdults: 'adults',
  amountChildren: 'children',
  amountPets: 'pets',
  arrivalDate: 'startDate',
  departureDate: 'endDate',
} satisfies Record<string, keyof Stay>;

/** The page of a unit with the stay in its address; none for what is no address of a page. */
export function getBookingPage(bookingsURL: string | null | undefined, stay: Stay) {
  if (!bookingsURL || !isWebAddress(bookingsURL) || !URL.canParse(bookingsURL)) return undefined;
  const page = new URL(bookingsURL);
  for (const [name, field] of Object.entries(parameters)) {
    page.searchParams.set(name, String(stay[field]));
  }
  return page.href;
}

/**
 * The address of any web page as browsers may show it: of its query only the stay, which a reload
 * needs. Others hold names and e-mail addresses.
 */
export function withStayOnly(address: string) {
  const stay = address.match(stayInQuery)?.join('&');
  return withoutQuery(address) + (stay ? `?${stay}` : '');
}

const stayInQuery = new RegExp(`(?<=[?&])(${Object.keys(parameters).join('|')})=[\\d-]+`, 'g');
