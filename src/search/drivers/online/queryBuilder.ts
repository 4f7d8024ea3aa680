import type {BoolQuery, Clause} from '@/api/elastic/types.gen';

type Conditions = Required<Pick<BoolQuery, 'must' | 'should' | 'must_not'>>;

/** Conditions in `filter` only exclude documents; the others also affect the order. */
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

/** Next to other conditions, `should` is optional for the index unless a minimum is set. */
const toLists = (conditions: Conditions): BoolQuery => {
  const lists = Object.entries(conditions).filter(([, clauses]) => clauses.length);
  return {
    ...Object.fromEntries(lists),
    ...(conditions.should.length && {minimum_should_match: 1}),
  };
};
