import {MAXIMUM_STAY_VALUES, type FilterContent, type FilterSet, type FilterValue} from './filters';

/** The query parameters of a URL, percent-decoded. */
export type QueryRecord = Readonly<Record<string, string>>;

const FAVOURITES = 'filters.favourites';

/**
 * @unused so far. The filters as part of a URL: "filters.rating=3.5&filters.poiType=camping".
 * Nothing is percent-encoded; entries without a value are left out.
 */
export const parseFiltersValuesToUrlQueryString = (filters: FilterSet) => {
  const valuesByField = new Map<string, string[]>();
  for (const entry of filters) {
    if (entry.value === undefined) continue;
    valuesByField.set(entry.field, [...(valuesByField.get(entry.field) ?? []), formatValue(entry)]);
  }
  return [...valuesByField].map(([field, values]) => `${field}=${values.join(',')}`).join('&');
};

/** Reads the filters of a link. A filter on favourites gets the id of this user. */
export const parseInitialFiltersValuesFromUrlQuery = (
  query: QueryRecord,
  userId?: string,
): FilterSet =>
  Object.entries(query)
    // Code can also open these screens, with parameters that aren't strings.
    .filter(([key, text]) => /filters|boundingBox/.test(key) && typeof text === 'string')
    .flatMap(([key, text]) =>
      splitValues(text).map((valueText) => parseFilter(key, valueText, userId)),
    );

/** @unused so far. A route's parameters or, if it has none, those of the URL in the browser. */
export const getFiltersQueryFromAsPath = (
  {location: _location, lang: _lang, ...query}: QueryRecord,
  url = '',
): QueryRecord => {
  if (Object.keys(query).length > 0) return query;
  const start = url.indexOf('?');
  return start < 0 ? {} : Object.fromEntries(new URLSearchParams(url.slice(start)));
};

const formatValue = ({value, property}: FilterValue) => {
  if (Array.isArray(value)) return `[${value.join('-')}]`;
  if (typeof value === 'object') return JSON.stringify(value);
  if (property) return `[${property}]${value}`;
  // User ids must not get into URLs. Whoever opens the link gets their own favourites.
  return String(value).includes('auth0') ? '1' : String(value);
};

/** JSON contains commas itself, so it isn't split. */
const splitValues = (text: string) =>
  text.includes('{') && text.includes('}') ? [text] : text.split(',');

const parseFilter = (field: string, valueText: string, userId?: string): FilterValue => {
  const [, property, rest] =
    /^[^[]*\[([^\]]*)\](.*)$/s.exec(valueText.includes('-') ? '' : valueText) ?? [];
  if (property === undefined) return {field, value: parseValue(field, valueText, userId)};
  return {field, property, value: parseValue(field, rest, userId)};
};

const parseValue = (field: string, text: string, userId?: string): FilterContent | undefined => {
  if (field === 'boundingBox') return JSON.parse(text);
  if (text === 'true' || text === 'false') return text === 'true';
  if (['[', ']', '-'].every((sign) => text.includes(sign))) return parseList(text);
  if (field === FAVOURITES) return userId;
  const number = text.includes('-') ? NaN : parseFloat(text);
  return Number.isNaN(number) ? text : number;
};

const {SEVEN_DAYS_OR_MORE, TWO_TO_SIX_DAYS, ONE_DAY} = MAXIMUM_STAY_VALUES;
const maximumStayLists = [SEVEN_DAYS_OR_MORE, TWO_TO_SIX_DAYS, ONE_DAY];

const parseList = (text: string) => {
  const items = text.replace('[', '').replace(']', '').split('-');
  const stay = maximumStayLists.find((list) => list.join() === items.join());
  return stay ?? items.map((item) => (Number.isNaN(Number(item)) ? item : Number(item)));
};
