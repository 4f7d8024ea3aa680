import type {Bounds, Clause, Query, Scalar} from '@/api/elastic/types.gen';
import {distanceBetween, isInBox} from '../search/geo';
import type {Point} from '../world/model';
import type {Document} from './documents';
import {createPolygonTest, parseDistance} from './geo';
import {createPhraseMatcher, createWordMatcher} from './words';

/** Returns the score of a document, or undefined if it doesn't match. */
type Scorer = (document: Document) => number | undefined;

/** Data outside of the index that a condition can refer to. */
interface ExternalData {
  favouriteIds: (userId: string) => readonly string[];
}

/** Turns a condition into a function, so that it is parsed only once for all documents. */
export const createScorer = (clause: Clause | Query, externalData: ExternalData): Scorer => {
  const [[kind, condition]] = Object.entries(clause);
  return scorerFactories[kind as keyof Kinds](condition as never, externalData);
};

type Kinds = Required<Clause & Query>;

const scorerFactories: {
  [Kind in keyof Kinds]: (condition: Kinds[Kind], externalData: ExternalData) => Scorer;
} = {
  bool({must = [], should = [], must_not = [], filter = [], minimum_should_match}, externalData) {
    const isOnlyShould = !must.length && !filter.length;
    const minMatches = minimum_should_match ?? (should.length && isOnlyShould ? 1 : 0);
    const [mustScorers, shouldScorers, mustNotScorers, filterScorers] = [
      must,
      should,
      must_not,
      filter,
    ].map((clauses) => clauses.map((clause) => createScorer(clause, externalData)));
    return (document) => {
      for (const rate of filterScorers) if (rate(document) === undefined) return undefined;
      for (const rate of mustNotScorers) if (rate(document) !== undefined) return undefined;
      let total = 0;
      for (const rate of mustScorers) {
        const score = rate(document);
        if (score === undefined) return undefined;
        total += score;
      }
      const chosen = shouldScorers
        .map((rate) => rate(document))
        .filter((score) => score !== undefined);
      return chosen.length < minMatches ? undefined : total + sum(chosen);
    };
  },

  function_score({query, functions}, externalData) {
    const rateAll = createScorer(query, externalData);
    const weights = functions.map(({filter, weight}) => ({
      rate: createScorer(filter, externalData),
      weight,
    }));
    return (document) => {
      const score = rateAll(document);
      if (score === undefined) return undefined;
      const applied = weights.filter(({rate}) => rate(document) !== undefined);
      // A score of 0 counts as 1: otherwise the weights would have no effect.
      return (score || 1) * (sum(applied.map(({weight}) => weight)) || 1);
    };
  },

  nested({path, query}, externalData) {
    const rate = createScorer(query, externalData);
    return (document) => {
      const entries = (document(path) ?? []) as Record<string, unknown>[];
      const scores = entries.map((entry) => rate((field) => entry[field.slice(path.length + 1)]));
      return scores.find((score) => score !== undefined);
    };
  },

  term(condition) {
    const [[field, wanted]] = Object.entries(condition);
    const {value, boost} = typeof wanted === 'object' ? wanted : {value: wanted, boost: 1};
    return (document) =>
      valuesOf(document, field).some((known) => `${known}` === `${value}`) ? boost : undefined;
  },

  terms(condition, {favouriteIds}) {
    const [[field, wanted]] = Object.entries(condition);
    const values = new Set(
      Array.isArray(wanted) ? wanted.map(String) : favouriteIds(`${wanted.id}`),
    );
    return (document) =>
      valuesOf(document, field).some((known) => values.has(`${known}`)) ? 1 : undefined;
  },

  range(condition) {
    const [[field, bounds]] = Object.entries(condition);
    return (document) =>
      valuesOf(document, field).some((value) => isWithin(value, bounds)) ? 1 : undefined;
  },

  match(condition) {
    const [[field, text]] = Object.entries(condition);
    const rate = createWordMatcher(text);
    return (document) => rate(field, valuesOf(document, field)) || undefined;
  },

  match_phrase(condition) {
    const [[field, wanted]] = Object.entries(condition);
    const {query, boost} = typeof wanted === 'object' ? wanted : {query: wanted, boost: 1};
    const rate = createPhraseMatcher(query);
    return (document) => boost * rate(valuesOf(document, field)) || undefined;
  },

  multi_match({query, fields}) {
    const rate = createWordMatcher(query);
    const weighted = fields.map((field) => field.split('^'));
    return (document) =>
      Math.max(
        ...weighted.map(
          ([field, weight = 1]) => Number(weight) * rate(field, valuesOf(document, field)),
        ),
      ) || undefined;
  },

  query_string: ({query}) => {
    return (document) => (numberFields.some((field) => document(field) === query) ? 1 : undefined);
  },

  geo_distance({distance, location}) {
    const most = parseDistance(distance);
    return (document) =>
      distanceBetween(location, document('location') as Point) <= most ? 1 : undefined;
  },

  geo_bounding_box({location: {top_left, bottom_right}}) {
    const {lat: north, lon: west} = top_left;
    const {lat: south, lon: east} = bottom_right;
    return (document) =>
      isInBox(document('location') as Point, {north, west, south, east}) ? 1 : undefined;
  },

  geo_shape({location}) {
    const isInside = createPolygonTest(location.shape.coordinates);
    return (document) => (isInside(document('location') as Point) ? 1 : undefined);
  },
};

const sum = (scores: readonly number[]) => scores.reduce((total, score) => total + score, 0);

/** A field may hold one value, several or none. Conditions may contain numbers as text. */
const valuesOf = (document: Document, field: string) => {
  const value = document(field) ?? [];
  return (Array.isArray(value) ? value : [value]) as Scalar[];
};

/** Bounds may be numbers written as text. Dates can be compared as text. */
const isWithin = (value: Scalar, {gte, lte}: Bounds) => {
  const read = (bound: string | number) => (typeof value === 'number' ? Number(bound) : bound);
  return (gte === undefined || value >= read(gte)) && (lte === undefined || value <= read(lte));
};

/** The fields in which `query_string` looks for a number. */
const numberFields = ['sitecode', 'filters.numberOfReviews', 'filters.maxDuvivoVavod'];
