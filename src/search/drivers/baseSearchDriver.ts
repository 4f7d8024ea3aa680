import type {Locale} from '@/core/configs/configsSlice';
import type {FilterSet} from '../filters';
import type {SearchDriver, SearchOptions, SearchResult} from '../searchDriver';

type Found = Promise<Pick<SearchResult, 'items'>>;

/** The base of both drivers. An operation that a driver doesn't override fails with an error. */
export class BaseSearchDriver implements SearchDriver {
  async fetchSuggestions(
    ..._question: Parameters<SearchDriver['fetchSuggestions']>
  ): Promise<SearchResult> {
    return refuse('fetchSuggestions');
  }
  async fetchPoiCount(filters: FilterSet, _options?: SearchOptions): Promise<number> {
    return refuse('fetchPoiCount', `(${JSON.stringify(filters)})`);
  }
  async fetchPois(filters: FilterSet): Promise<SearchResult> {
    return refuse('fetchPois', `(${JSON.stringify(filters)})`);
  }
  async _search(index: string, body: object, _query?: string): Promise<SearchResult> {
    return refuse('_search', `(${index}, ${JSON.stringify(body)})`);
  }
  async _get(index: string, id: string): Found {
    return refuse('_get', `(${index}, ${id})`);
  }
  setLocale(locale: Locale): void {
    refuse('setLocale', `(${locale}))`);
  }
  async fetchById(_id: string, _index: string): Found {
    return refuse('fetchById');
  }
  async fetchSeoLocation(_slug: string): Found {
    return refuse('fetchSeoLocation');
  }
}

const refuse = (operation: string, question?: string): never => {
  const place = `BaseElasticSearchDriver:${operation} not implemented`;
  throw new Error(question ? `${place} ${question}` : place);
};
