import type {SearchDocument} from '@/api/elastic/types.gen';
import {TYPES} from '@/core/constants';
import type {SearchItem} from '../../searchDriver';

/** Converts a document to an item. Towns and regions get the name that the traveller typed. */
export const toItem = (document: SearchDocument, query?: string): SearchItem => ({
  ...toKnownType(document),
  title: query && isNamed(document) ? nameFor(document, query) : document.title,
  ...(document.filters && {poiType: document.filters.poiType}),
});

export const toKnownType = (document: SearchDocument) =>
  ({...document, type: namedTypes.get(document.type) ?? document.type}) as SearchItem;

/** In the index, places that list all their names have separate types. */
const namedTypes = new Map<string | undefined, string>([
  [TYPES.CITY2, TYPES.CITY],
  [TYPES.REGION2, TYPES.REGION],
]);
const isNamed = ({type}: SearchDocument) => namedTypes.has(type);

const nameFor = ({originalName, names = []}: SearchDocument, query: string) => {
  const typed = query.toLowerCase();
  if (originalName?.toLowerCase() === typed) return originalName;
  return names.find((name) => name.toLowerCase().startsWith(typed)) ?? originalName;
};
