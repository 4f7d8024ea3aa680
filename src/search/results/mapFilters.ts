import type {GetSearchResultsListData} from '@/api/search/types.gen';
import {
  MAXIMUM_STAY_VALUES,
  type FilterContent,
  type FilterField,
  type FilterSet,
  type PropertyKind,
} from '../filters';

type Query = NonNullable<GetSearchResultsListData['query']>;

/** The query of the search service: `base` with the parameters of every filter that has a value. */
export const mapFilters = <Base extends object>(filters: FilterSet = [], base?: Base) => {
  const query: Record<string, unknown> = {...base};
  const properties: Record<string, string[]> = {};
  for (const {field, value, property} of filters) {
    if (!value) continue;
    const key = field.replace('filters.', '');
    if (key !== 'properties' || !property) {
      Object.assign(query, parameters.get(key)?.(value));
      continue;
    }
    const flag = booleanParameters.get(property);
    const [kind] = property.split('.', 1);
    const list = listParameters.get(kind);
    if (flag) query[flag] = value === 'INCLUDE';
    else if (list) (properties[list] ??= []).push(property.slice(kind.length + 1));
  }
  return Object.assign(query, properties) as Base & Query;
};

const toParameter = (name: keyof Query) => (value: FilterContent) => ({[name]: value});

type NameOf<Field> = Field extends `filters.${infer Name}` ? Name : never;
type ParameterTable = Record<
  NameOf<FilterField> | 'sitecode',
  (value: FilterContent) => Record<string, unknown>
>;

const parameters = new Map(
  Object.entries({
    price: toParameter('price'),
    rating: toParameter('rating'),
    numberOfReviews: toParameter('numberOfReviews'),
    maxDuvivoVavod: toParameter('maxDuvivoVavod'),
    maxCamperLength: toParameter('maxCamperLength'),
    maxHoursToStay: (value) => ({
      maxStay: maxStayByFilterValue.get(JSON.stringify(value)) ?? value,
    }),
    poiType: toParameter('poiType'),
    isBookable: toParameter('isBookable'),
    'price.date': toParameter('date'),
    sitecode: (value) => (Array.isArray(value) ? {sitecodes: [...value]} : {sitecode: value}),
  } satisfies ParameterTable),
);

/** The keys are JSON, because lists from links and saved filters are different instances. */
const maxStayByFilterValue = new Map<string, Query['maxStay']>([
  [JSON.stringify('unlimited'), 'unlimited'],
  [JSON.stringify(MAXIMUM_STAY_VALUES.SEVEN_DAYS_OR_MORE), 'unlimited'],
  [JSON.stringify(MAXIMUM_STAY_VALUES.TWO_TO_SIX_DAYS), 'twoToSixDays'],
  [JSON.stringify(MAXIMUM_STAY_VALUES.ONE_DAY), 'oneDay'],
]);

/** Properties that can also be excluded. Each has its own boolean parameter. */
const booleanParameters = new Map<string, keyof Query>([
  ['amenity.campingBehaviour', 'campingBehaviourAllowed'],
  ['amenity.nudism', 'nudityAllowed'],
  ['amenity.dogsAllowed', 'dogsAllowed'],
]);

/** The parameter that lists the properties of each kind. */
const listParameters = new Map<string, keyof Query>(
  Object.entries({
    amenity: 'amenities',
    terrain: 'terrain',
    surroundings: 'surroundings',
    discount: 'discounts',
  } satisfies Record<PropertyKind, keyof Query>),
);
