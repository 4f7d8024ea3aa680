import {TYPES} from '@/core/constants';
import type {FormattingContext} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import {Countries} from '@/locations/countries';
import type {SearchedItem} from './items';

/** Its name, or the one that the traveller typed the beginning of: "The Hague (Den Haag)". */
export const getPlaceName = ({name, title = '', altNames}: SearchedItem, query: string) => {
  const ownName = name ?? title;
  const isMeant = (each: string) => each.toLowerCase().startsWith(query.toLowerCase());
  const otherName = isMeant(ownName) ? undefined : altNames?.find(isMeant);
  return otherName ? `${otherName} (${ownName})` : ownName;
};

/** Where it lies and what it is: "Delft, The Netherlands • Place". */
export const describePlace = (
  {name, city, countryCode, type = ''}: SearchedItem,
  formatMessage: FormattingContext['formatMessage'],
) => {
  const country = Countries.find(({value}) => value === countryCode);
  // Cities and countries come with themselves as their city and country: that name stands above already.
  const area = [
    city !== name && city,
    country && type !== TYPES.COUNTRY && formatMessage(country.labelKey),
  ]
    .filter(Boolean)
    .join(', ');
  return [area, describeType(type, formatMessage)].filter(Boolean).join(' • ');
};

/** The open map knows more kinds of places than the app has words for: "camp_site". */
const describeType = (type: string, formatMessage: FormattingContext['formatMessage']) => {
  const id = `search.suggestion.${type}`;
  const label = formatMessage(dynamicId(id));
  if (label !== id) return label;
  return (type.charAt(0).toUpperCase() + type.slice(1)).replaceAll('_', ' ');
};
