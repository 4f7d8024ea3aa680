import {createDate} from '@/core/calendarDays';
import type {FormattingContext} from '@/i18n/IntlProvider';
import {dynamicId, type MessageId} from '@/i18n/messageIds';
import {getPoiTypeLabelKey} from '@/locations/records/poiTypes';
import {decodePeriod} from '@/locations/prices/travelPeriod';
import {
  FiltersFieldTypes,
  MAXIMUM_STAY_VALUES,
  PRICE_RANGE,
  PROPERTIES_FILTER_VALUES,
  type FilterContent,
  type FilterDefinition,
  type FilterField,
  type FilterValue,
} from '../filters';
import {filterDefinitions} from './filterDefinitions';

/** The label of one filter in a saved set. Throws if the filter's value is unreadable. */
export const getItemLabel = (
  {field, property = '', value}: FilterValue,
  intl: FormattingContext,
): string => {
  const createLabel = labelCreators[field];
  if (createLabel) return createLabel(toText(value), intl);
  if (yesNoProperties.has(property)) {
    const answer = value === PROPERTIES_FILTER_VALUES.INCLUDE ? 'yes' : 'no';
    return intl.formatMessage(dynamicId(`savedFilters.item.filters.${property}.${answer}`));
  }
  return intl.formatMessage(propertyLabels.get(property) ?? dynamicId(`filters.label.${property}`));
};

/** Lists become JSON, so that a list from the storage can be compared with a constant. */
const toText = (value?: FilterContent) =>
  typeof value === 'string' ? value : JSON.stringify(value);

type CreateLabel = (value: string, intl: FormattingContext) => string;

const labelCreators: Partial<Record<string, CreateLabel>> = {
  [FiltersFieldTypes.POI]: (type, {formatMessage}) => formatMessage(getPoiTypeLabelKey(type)),
  [FiltersFieldTypes.BOOKABLE]: (_, {formatMessage}) =>
    formatMessage('filters.label.isBookable.title'),
  [FiltersFieldTypes.PRICE]: (price, intl) =>
    intl.formatMessage('savedFilters.item.filters.price', {amount: formatPrice(price, intl)}),
  [FiltersFieldTypes.RATING]: (rating, {formatMessage, formatNumber, toLowerCaseInSentence}) =>
    `${formatNumber(rating)}+ ${toLowerCaseInSentence(formatMessage('filters.label.rating'))}`,
  [FiltersFieldTypes.REVIEWS]: (number, {formatMessage}) =>
    formatMessage('savedFilters.item.filters.reviews', {number}),
  [FiltersFieldTypes.DATE]: (text, {formatMessage, formatDate}) => {
    const period = decodePeriod(text);
    if (!period) throw new Error('The travel period has no days');
    const formatDay = (day: string) => formatDate(createDate(day), {day: 'numeric', month: 'long'});
    return formatMessage('savedFilters.item.filters.travelingPeriod', {
      start: formatDay(period.fromDate),
      end: formatDay(period.toDate),
    });
  },
  [FiltersFieldTypes.MAX_CAMPER_SPOTS]: (range, {formatMessage}) => {
    const numbers: number[] = JSON.parse(range);
    const [min, max] = [Math.min(...numbers), Math.max(...numbers)];
    return max === UNLIMITED
      ? formatMessage('savedFilters.item.filters.maxDuvivoVavod.maxRange', {min})
      : formatMessage('savedFilters.item.filters.maxDuvivoVavod.range', {min, max});
  },
  [FiltersFieldTypes.MAX_CAMPER_LENGTH]: (length, {formatMessage}) =>
    formatMessage('savedFilters.item.filters.maxCamperLength', {length: Number(length)}),
  [FiltersFieldTypes.MAX_HOURS_TO_STAY]: (hours, {formatMessage}) =>
    formatMessage(
      `savedFilters.item.filters.maximumStay.${stayMessageNames[hours] ?? 'noPreference'}`,
    ),
} satisfies Record<FilterField, CreateLabel>;

/** A range such as "10-50", or a single price. One above the slider's maximum means "or more". */
const formatPrice = (price: string, {formatCurrency, formatPriceRange}: FormattingContext) => {
  const [low, high] = price.split('-').map(Number);
  if (Number.isNaN(low)) throw new Error('The price is not a number');
  if (high !== undefined) return formatPriceRange(low, high);
  return low > PRICE_RANGE.max ? formatPriceRange(low - 1) : formatCurrency(low, 'EUR', 0);
};

const UNLIMITED = 9999;

const stayMessageNames: Partial<
  Record<string, 'sevenDaysOrMore' | 'twoToSixDays' | 'oneDayMax' | 'forbidden'>
> = {
  [toText(MAXIMUM_STAY_VALUES.SEVEN_DAYS_OR_MORE)]: 'sevenDaysOrMore',
  [toText(MAXIMUM_STAY_VALUES.TWO_TO_SIX_DAYS)]: 'twoToSixDays',
  [toText(MAXIMUM_STAY_VALUES.ONE_DAY)]: 'oneDayMax',
  [toText(MAXIMUM_STAY_VALUES.FORBIDDEN)]: 'forbidden',
};

const propertyLabels = new Map<string, MessageId>();
const yesNoProperties = new Set<string>();
const collectLabels = (filter: FilterDefinition) => {
  if (filter.type === 'section') filter.options.children.forEach(collectLabels);
  if (!('property' in filter) || !filter.property) return;
  propertyLabels.set(filter.property, filter.label);
  if (filter.type === 'inlineProperty') yesNoProperties.add(filter.property);
};
filterDefinitions.forEach(collectLabels);
