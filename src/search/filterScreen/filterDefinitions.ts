import type {MessageId} from '@/i18n/messageIds';
import {PRICE_RANGE, type FilterDefinition, type FilterOption, type PropertyName} from '../filters';
import {amenities, discounts, surroundings, terrain} from './sections';

/** All filters of the filter screen, which groups them by type. */
export const filterDefinitions: readonly FilterDefinition[] = [
  {
    type: 'poiType',
    field: 'filters.poiType',
    label: 'filters.label.poiType',
    options: [
      {label: 'filters.label.poiType.camping', value: 'camping'},
      {label: 'filters.label.poiType.camperplace', value: 'camperplace'},
      {label: 'filters.label.poiType.serviceplace', value: 'serviceplace'},
      {label: 'quickfilters.label.poiType.microcamping', value: 'microcamping'},
    ],
  },
  {type: 'range', field: 'filters.price', label: 'filters.label.price', options: PRICE_RANGE},
  {type: 'toggle', field: 'filters.isBookable', label: 'filters.label.isBookable.title'},
  {type: 'period', field: 'filters.price.date', label: 'filters.label.travelingPeriod.title'},
  {
    type: 'rating',
    field: 'filters.rating',
    label: 'filters.label.rating',
    options: numberOptions(2.5, 3.5, 4.5),
  },
  {
    type: 'review',
    field: 'filters.numberOfReviews',
    label: 'filters.label.reviewCount',
    options: numberOptions(5, 25, 50),
  },
  section('amenities', amenities),
  section('terrain', terrain),
  section('surroundings', surroundings),
  section('discounts', discounts),
  {
    type: 'toggle',
    field: 'filters.properties',
    label: 'filters.label.amenity.wheelchairFriendly',
    property: 'amenity.wheelchairFriendly',
  },
  yesNoProperty('amenity.dogsAllowed', 'filters.label.amenity.dogsAllowed'),
  yesNoProperty('amenity.campingBehaviour', 'filters.label.amenity.campingBehaviourAllowed'),
  yesNoProperty('amenity.nudism', 'filters.label.amenity.nudityAllowed'),
];

function numberOptions(...values: number[]): FilterOption[] {
  return values.map((value) => ({label: value, value}));
}

function section(
  id: 'amenities' | 'terrain' | 'surroundings' | 'discounts',
  children: typeof amenities,
): FilterDefinition {
  return {type: 'section', id, label: `filters.label.${id}`, options: {children}};
}

function yesNoProperty(property: PropertyName, label: MessageId): FilterDefinition {
  return {type: 'inlineProperty', field: 'filters.properties', label, property};
}
