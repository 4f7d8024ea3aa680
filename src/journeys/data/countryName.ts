import type {FormatMessage} from '@/i18n/IntlProvider';
import {Countries} from '@/locations/countries';

/** A code that the app doesn't know stands for itself. */
export const getCountryDisplayName = (code: string | undefined, formatMessage: FormatMessage) => {
  const country = Countries.find(({value}) => value === code);
  return country ? formatMessage(country.labelKey) : code;
};
