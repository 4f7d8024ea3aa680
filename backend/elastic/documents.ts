import type {SearchDocument} from '@/api/elastic/types.gen';
import {refuse} from '../contract/refusal';
import {locales, type Locale} from '../world/model';
import {world} from '../world/world';
import {
  namedPlaceFields,
  pageFields,
  placeFields,
  siteFields,
  sourceFields,
  type Fields,
  type Reader,
} from './fields';

/** Returns the value of a field, for a record of the index or for one item of a list in it. */
export type Document = (field: string) => unknown;

/** All documents of the indices that a path names, such as "geolocation-en,auto-suggest". */
export const documentsIn = (indices: string, origin: string): Document[] =>
  indices.split(',').flatMap((index) => {
    const locale = locales.find((each) => index === `geolocation-${each}`);
    if (locale) {
      return [
        ...write(world.sites, siteFields, {locale, origin}),
        ...write(world.places, placeFields, {locale, origin}),
      ];
    }
    const reader = {locale: NO_LANGUAGE, origin};
    if (index === 'auto-suggest') {
      const named = world.places.filter(({type}) => type !== 'country');
      return write(named, namedPlaceFields, reader);
    }
    if (index === 'seo-queries') {
      const withPage = world.places.filter(({type}) => type !== 'city');
      return write(withPage, pageFields, reader);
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

const write = <Kind>(records: readonly Kind[], fields: Fields<Kind>, reader: Reader): Document[] =>
  records.map((record) => (field) => {
    if (!known.has(field)) return refuse(400, 400, `No document has a field "${field}"`);
    return fields[field]?.(record, reader);
  });

/** All known fields. Sites lack some that places have, and the other way round. */
const known = new Set([siteFields, pageFields].flatMap(Object.keys));

/** The language of the indices that all languages share. */
const NO_LANGUAGE: Locale = 'en';
