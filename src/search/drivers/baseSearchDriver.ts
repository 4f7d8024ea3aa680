import type {Locale} from '@/core/configs/configsSlice';
import type {FilterSet} from '../filters';
import type {SearchDriver, SearchOptions, SearchResult} from '../searchDriver';

type ItemsPromise = Promise<Pick<SearchResult, 'items'>>;

/** The base of both drivers. An operation that a driver doesn't override fails with an error. */
export class BaseSearchDriver implements SearchDriver {
  async fetchSuggestions(
    ..._args: Parameters<SearchDriver['fetchSuggestions']>
  ): Promise<SearchResult> {
    return throwNotImplemented('fetchSuggestions');
  }
  async fetchPoiCount(filters: FilterSet, _options?: SearchOptions): Promise<number> {
    return throwNotImplemented('fetchPoiCount', `(${JSON.stringify(filters)})`);
  }
  async fetchPois(filters: FilterSet): Promise<SearchResult> {
    return throwNotImplemented('fetchPois', `(${JSON.stringify(filters)})`);
  }
  async _search(index: string, body: object, _query?: string): Promise<SearchResult> {
    return throwNotImplemented('_search', `(${index}, ${JSON.stringify(body)})`);
  }
  async _get(index: string, id: string): ItemsPromise {
    return throwNotImplemented('_get', `(${index}, ${id})`);
  }
  setLocale(locale: Locale): void {
    throwNotImplemented('setLocale', `(${locale}))`);
  }
  async fetchById(_id: string, _index: string): ItemsPromise {
    return throwNotImplemented('fetchById');
  }
  async fetchSeoLocation(_slug: string): ItemsPromise {
    return throwNotImplemented('fetchSeoLocation');
  }
}

const throwNotImplemented = (operation: string, args?: string): never => {
  const place = `BaseElasticSearchDriver:${operation} not implemented`;
  throw new Error(args ? `${place} ${args}` : place);
};
