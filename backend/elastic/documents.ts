import type {SearchDocument} from '@/api/elastic/types.gen';
import {refuse} from '../contract/refuse';
import {locales, type Locale} from '../world/model';
import {world} from '../world/world';
import {
  namedPlaceFields,
  pageFields,
  placeFields,
  siteFields,
  sourceFields,
  type Fields,
  type IndexContext,
} from './fields';

/** Returns the value of a field, for a record of the index or for one item of a list in it. */
export type Document = (field: string) => unknown;

/** All documents of the indices that a path names, such as "geolocation-en,auto-suggest". */
export const documentsIn = (indices: string, origin: string): Document[] =>
  indices.split(',').flatMap((index) => {
    const locale = locales.find((each) => index === `geolocation-${each}`);
    if (locale) {
      return [
        ...toDocuments(world.sites, siteFields, {locale, origin}),
        ...toDocuments(world.places, placeFields, {locale, origin}),
      ];
    }
    const context = {locale: SHARED_INDEX_LOCALE, origin};
    if (index === 'auto-suggest') {
      const named = world.places.filter(({type}) => type !== 'country');
      return toDocuments(named, namedPlaceFields, context);
    }
    if (index === 'seo-queries') {
      const withPage = world.places.filter(({type}) => type !== 'city');
      return toDocuments(withPage, pageFields, context);
    }
    return refuse(404, 404, `There is no index "${index}"`);
  });

/** The fields that were asked for, or all. */
export const toSource = (document: Document, fields = sourceFields): SearchDocument => {
  const source: Record<string, unknown> = {};
  const filters: Record<string, unknown> = {};
  for (const field of fields) {
    const value = sourceFields.includes(field) ? (document(field) ?? undefined) : undefined;
    if (value === undefined) continue;
    const [, filter] = field.split('filters.');
    if (filter) filters[filter] = value;
    else source[field] = value;
  }
  return Object.keys(filters).length ? {...source, filters} : source;
};

const toDocuments = <Kind>(
  records: readonly Kind[],
  fields: Fields<Kind>,
  context: IndexContext,
): Document[] =>
  records.map((record) => (field) => {
    if (!knownFields.has(field)) return refuse(400, 400, `No document has a field "${field}"`);
    return fields[field]?.(record, context);
  });

/** All known fields. Sites lack some that places have, and the other way round. */
const knownFields = new Set([siteFields, pageFields].flatMap(Object.keys));

/** For fields that need a language, although these indices are the same for all languages. */
const SHARED_INDEX_LOCALE: Locale = 'en';
