import {withoutQuery} from '@/core/log';
import {isWebUrl} from '@/ui/webView/pageRules';
import type {BookingSettings} from './BookingSettingsContext';

type Stay = BookingSettings['query'];

/** Query parameters of booking pages, and the fields of the stay that fill them. */
const parameters = {
  amountAdults: 'adults',
  amountChildren: 'children',
  amountPets: 'pets',
  arrivalDate: 'startDate',
  departureDate: 'endDate',
} satisfies Record<string, keyof Stay>;

/** Adds the stay to a booking page's URL. Undefined if `bookingsURL` is no web page. */
export function getBookingPageUrl(bookingsURL: string | null | undefined, stay: Stay) {
  if (!bookingsURL || !isWebUrl(bookingsURL) || !URL.canParse(bookingsURL)) return undefined;
  const page = new URL(bookingsURL);
  for (const [name, field] of Object.entries(parameters)) {
    page.searchParams.set(name, String(stay[field]));
  }
  return page.href;
}

/**
 * Removes the query from the URL of any web page, except the stay, which a reload needs. Other
 * parameters can hold names and e-mail addresses, which must not show in the browser's address bar.
 */
export function removeQueryExceptStay(url: string) {
  const stay = url.match(stayInQuery)?.join('&');
  return withoutQuery(url) + (stay ? `?${stay}` : '');
}

const stayInQuery = new RegExp(`(?<=[?&])(${Object.keys(parameters).join('|')})=[\\d-]+`, 'g');
