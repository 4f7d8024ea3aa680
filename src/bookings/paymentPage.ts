import {LOCALE_MAPPING} from '@/api/localeMapping';
import {get} from '@/core/configRegistry';
import type {Locale} from '@/core/configs/configsSlice';
import {APP_URL_SCHEME} from '@/core/platformFlags';
import {FAILURE_CALLBACK_PATH, SUCCESS_CALLBACK_PATH} from './bookingChannels';

type Payment = {
  bexoraId: string;
  firstName?: string | null;
  lastName?: string | null;
  email?: string;
  latitude: number;
  longitude: number;
  locale: Locale;
};

const getPaymentPageUrl = () => `${get('BEXORA_BASE_URL')}/tarvio/locations/reserve`;

/** `url` can be anything, because it may come from a deep link. */
export const isPaymentPage = (url: unknown) => String(url).split('?')[0] === getPaymentPageUrl();

/** The page on which a traveller pays for a night. It ends by opening one of the two callbacks. */
export function constructPaymentUrl({
  bexoraId,
  firstName,
  lastName,
  email,
  latitude,
  longitude,
  locale,
}: Payment) {
  const encode = (text?: string | null) => encodeURIComponent(text ?? '');
  const callback = (path: string) => encode(`${APP_URL_SCHEME}${locale}${path}`);
  const query = [
    `bexora_id=${bexoraId}`,
    `latitude=${latitude}`,
    `longitude=${longitude}`,
    `language=${LOCALE_MAPPING[locale].paymentPage}`,
    `first_name=${encode(firstName)}`,
    `last_name=${encode(lastName)}`,
    `email=${encode(email)}`,
    `success_callback=${callback(SUCCESS_CALLBACK_PATH)}`,
    `failure_callback=${callback(FAILURE_CALLBACK_PATH)}`,
  ];
  return `${getPaymentPageUrl()}?${query.join('&')}`;
}
