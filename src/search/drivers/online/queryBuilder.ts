import type {BoolQuery, Clause} from '@/api/elastic/types.gen';

type Conditions = Required<Pick<BoolQuery, 'must' | 'should' | 'must_not'>>;

/** Conditions that count for the order, and in `filter` those that only leave things out. */
export type QueryBuilder = Conditions & {filter: Conditions};

export const createQueryBuilder = (): QueryBuilder => ({
  must: [],
  should: [],
  must_not: [],
  filter: {must: [], should: [], must_not: []},
});

export const toBool = ({filter, ...conditions}: QueryBuilder): Clause => ({
  bool: {...toLists(conditions), filter: [toFilter(filter)]},
});

export const toFilter = (conditions: Conditions): Clause => ({bool: toLists(conditions)});

/** Beside other conditions the index takes `should` for a mere wish, unless one of them must hold. */
const toLists = (conditions: Conditions): BoolQuery => {
  const lists = Object.entries(conditions).filter(([, clauses]) => clauses.length);
  return {
    ...Object.fromEntries(lists),
    ...(conditions.should.length && {minimum_should_match: 1}),
  };
};
