import type {SearchDocument} from '@/api/elastic/types.gen';
import {TYPES} from '@/core/constants';
import type {SearchItem} from '../../searchDriver';

/** Converts a document to an item. Towns and regions get the name that the traveller typed. */
export const toItem = (document: SearchDocument, query?: string): SearchItem => ({
  ...withStandardType(document),
  title: query && hasNameList(document) ? findMatchingName(document, query) : document.title,
  ...(document.filters && {poiType: document.filters.poiType}),
});

export const withStandardType = (document: SearchDocument) =>
  ({...document, type: standardTypes.get(document.type) ?? document.type}) as SearchItem;

/** In the index, places that list all their names have separate types. */
const standardTypes = new Map<string | undefined, string>([
  [TYPES.CITY2, TYPES.CITY],
  [TYPES.REGION2, TYPES.REGION],
]);
const hasNameList = ({type}: SearchDocument) => standardTypes.has(type);

const findMatchingName = ({originalName, names = []}: SearchDocument, query: string) => {
  const lowerCaseQuery = query.toLowerCase();
  if (originalName?.toLowerCase() === lowerCaseQuery) return originalName;
  return names.find((name) => name.toLowerCase().startsWith(lowerCaseQuery)) ?? originalName;
};
