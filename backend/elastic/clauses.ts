import type {Bounds, Clause, Query, Scalar} from '@/api/elastic/types.gen';
import {distanceBetween, isInBox} from '../search/geo';
import type {Point} from '../world/model';
import type {Document} from './documents';
import {createArea, readDistance} from './geo';
import {readPhrase, readWords} from './words';

/** Returns the score of a document, or undefined if it doesn't match. */
type Rate = (document: Document) => number | undefined;

/** Data outside of the index that a condition can refer to. */
interface Elsewhere {
  favouriteIds: (userId: string) => readonly string[];
}

/** Turns a condition into a function, so that it is parsed only once for all documents. */
export const toRate = (clause: Clause | Query, elsewhere: Elsewhere): Rate => {
  const [[kind, question]] = Object.entries(clause);
  return kinds[kind as keyof Kinds](question as never, elsewhere);
};

type Kinds = Required<Clause & Query>;

const kinds: {[Kind in keyof Kinds]: (question: Kinds[Kind], elsewhere: Elsewhere) => Rate} = {
  bool({must = [], should = [], must_not = [], filter = [], minimum_should_match}, elsewhere) {
    const standsAlone = !must.length && !filter.length;
    const least = minimum_should_match ?? (should.length && standsAlone ? 1 : 0);
    const [musts, shoulds, nots, filters] = [must, should, must_not, filter].map((clauses) =>
      clauses.map((clause) => toRate(clause, elsewhere)),
    );
    return (document) => {
      for (const rate of filters) if (rate(document) === undefined) return undefined;
      for (const rate of nots) if (rate(document) !== undefined) return undefined;
      let total = 0;
      for (const rate of musts) {
        const score = rate(document);
        if (score === undefined) return undefined;
        total += score;
      }
      const chosen = shoulds.map((rate) => rate(document)).filter((score) => score !== undefined);
      return chosen.length < least ? undefined : total + sum(chosen);
    };
  },

  function_score({query, functions}, elsewhere) {
    const rateAll = toRate(query, elsewhere);
    const weights = functions.map(({filter, weight}) => ({
      rate: toRate(filter, elsewhere),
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

  nested({path, query}, elsewhere) {
    const rate = toRate(query, elsewhere);
    return (document) => {
      const entries = (document(path) ?? []) as Record<string, unknown>[];
      const scores = entries.map((entry) => rate((field) => entry[field.slice(path.length + 1)]));
      return scores.find((score) => score !== undefined);
    };
  },

  term(question) {
    const [[field, wanted]] = Object.entries(question);
    const {value, boost} = typeof wanted === 'object' ? wanted : {value: wanted, boost: 1};
    return (document) =>
      valuesOf(document, field).some((known) => `${known}` === `${value}`) ? boost : undefined;
  },

  terms(question, {favouriteIds}) {
    const [[field, wanted]] = Object.entries(question);
    const values = new Set(
      Array.isArray(wanted) ? wanted.map(String) : favouriteIds(`${wanted.id}`),
    );
    return (document) =>
      valuesOf(document, field).some((known) => values.has(`${known}`)) ? 1 : undefined;
  },

  range(question) {
    const [[field, bounds]] = Object.entries(question);
    return (document) =>
      valuesOf(document, field).some((value) => isWithin(value, bounds)) ? 1 : undefined;
  },

  match(question) {
    const [[field, text]] = Object.entries(question);
    const rate = readWords(text);
    return (document) => rate(field, valuesOf(document, field)) || undefined;
  },

  match_phrase(question) {
    const [[field, wanted]] = Object.entries(question);
    const {query, boost} = typeof wanted === 'object' ? wanted : {query: wanted, boost: 1};
    const rate = readPhrase(query);
    return (document) => boost * rate(valuesOf(document, field)) || undefined;
  },

  multi_match({query, fields}) {
    const rate = readWords(query);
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
    const most = readDistance(distance);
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
    const isInside = createArea(location.shape.coordinates);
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
