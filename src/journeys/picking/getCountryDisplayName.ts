import type {FormatMessage} from '@/i18n/IntlProvider';
import {Countries} from '@/locations/places/countries';

/** Returns the code itself if the app doesn't know the country. */
export const getCountryDisplayName = (code: string | undefined, formatMessage: FormatMessage) => {
  const country = Countries.find(({value}) => value === code);
  return country ? formatMessage(country.labelKey) : code;
};
