import {TYPES} from '@/core/constants';
import type {FormattingContext} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import {Countries} from '@/locations/places/countries';
import type {SuggestedItem} from './suggestedItem';

/** The name of a place. If the traveller typed another of its names: "The Hague (Den Haag)". */
export const getPlaceName = ({name, title = '', altNames}: SuggestedItem, query: string) => {
  const ownName = name ?? title;
  const matchesQuery = (candidate: string) =>
    candidate.toLowerCase().startsWith(query.toLowerCase());
  const otherName = matchesQuery(ownName) ? undefined : altNames?.find(matchesQuery);
  return otherName ? `${otherName} (${ownName})` : ownName;
};

/** The area and type of a place: "Limburg, The Netherlands • Place". */
export const describePlace = (
  {name, city, state, countryCode, type = ''}: SuggestedItem,
  formatMessage: FormattingContext['formatMessage'],
) => {
  const country = Countries.find(({value}) => value === countryCode);
  // For cities and countries, `city` and `countryCode` repeat the name in the line above. The region
  // tells cities with the same name apart.
  const cityOrRegion = city === name ? state : city;
  const area = [
    cityOrRegion !== name && cityOrRegion,
    country && type !== TYPES.COUNTRY && formatMessage(country.labelKey),
  ]
    .filter(Boolean)
    .join(', ');
  return [area, describeType(type, formatMessage)].filter(Boolean).join(' • ');
};

/** OpenStreetMap has more types than we can translate: "camp_site" is shown as "Camp site". */
const describeType = (type: string, formatMessage: FormattingContext['formatMessage']) => {
  const id = `search.suggestion.${type}`;
  const label = formatMessage(dynamicId(id));
  if (label !== id) return label;
  return (type.charAt(0).toUpperCase() + type.slice(1)).replaceAll('_', ' ');
};
