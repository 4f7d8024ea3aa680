import type {
  AggregationResults,
  CountResponse,
  Hit,
  SearchDocument,
  SearchRequest,
  SearchResponse,
} from '@/api/elastic/types.gen';
import {createHttpClient} from '@/api/httpClient';
import {LOCALE_MAPPING} from '@/api/localeMapping';
import {get} from '@/core/configRegistry';
import type {Locale} from '@/core/configs/configsSlice';
import type {FilterSet} from '../../filters';
import type {Pagination, SearchItem, SearchOptions, SearchResult} from '../../searchDriver';
import {BaseSearchDriver} from '../baseSearchDriver';
import {createBody} from './createBody';
import {toItem, withStandardType} from './toItem';

type OnlineResult = SearchResult & {aggregations?: AggregationResults};

/** Asks the search index. It needs no sign-in, and has an index of its own for each language. */
export class OnlineSearchDriver extends BaseSearchDriver {
  private readonly client = createHttpClient();
  private index = '';

  constructor(baseURL: string | undefined, index?: string) {
    super();
    this.client.defaults.baseURL = baseURL;
    if (index) this.setIndex(index);
  }

  override setLocale(locale: Locale) {
    this.setIndex(`geolocation-${LOCALE_MAPPING[locale].searchIndex},auto-suggest`);
  }

  setIndex(index: string) {
    this.index = index;
  }

  override fetchSuggestions(
    filters: FilterSet,
    options?: SearchOptions,
    pagination?: Partial<Pagination>,
    query?: string,
  ) {
    return this._search(this.index, createBody(filters, options, pagination), query);
  }

  /** Every match, however many there are. */
  fetchAllSuggestions(filters: FilterSet, options?: Pick<SearchOptions, 'fields'>) {
    return this._scroll(this.index, createBody(filters, options));
  }

  override fetchPoiCount(filters: FilterSet, options?: SearchOptions) {
    return this._count(this.index, createBody(filters, options));
  }

  /** One page with the box around all matches. */
  fetchViewport(filters: FilterSet) {
    const viewport = {geo_bounds: {field: 'location', wrap_longitude: true}} as const;
    return this._search(this.index, {...createBody(filters), aggs: {viewport}});
  }

  override async fetchById(id: string, index: string) {
    const {data} = await this.client.get<Hit>(
      encodeURI(`/${index}/_doc/`) + encodeURIComponent(id),
    );
    const {originalName, title} = data._source;
    return {items: [{...withStandardType(data._source), title: originalName || title}]};
  }

  override fetchSeoLocation(slug: string) {
    const query = {bool: {must: [{match: {'slug.path': slug}}]}};
    return this._search('seo-queries', {query: {nested: {path: 'slug', query}}});
  }

  override async _search(
    index: string,
    body: SearchRequest,
    query?: string,
  ): Promise<OnlineResult> {
    const {data} = await this.client.post<Partial<SearchResponse> | undefined>(
      encodeURI(`/${index}/_search`),
      body,
    );
    if (!data?.hits) return {items: [], total: 0};
    const items = data.hits.hits.map(({_source}) => toItem(_source, query));
    return {items, total: data.hits.total.value, aggregations: data.aggregations};
  }

  private async _count(index: string, {_source, sort: _sort, ...body}: SearchRequest) {
    return (await this.getWithQuery<CountResponse>(`/${index}/_count`, body)).count;
  }

  private async _scroll(index: string, {sort: _sort, ...body}: SearchRequest) {
    const first = await this.getWithQuery<SearchResponse>(`/${index}/_search?scroll=2m`, {
      ...body,
      size: SCROLL_SIZE,
    });
    const total = first.hits.total.value;
    const documents: SearchDocument[] = [];
    let page = first;
    // Stops at an empty page, too: sites may have been deleted since they were counted.
    while (page.hits.hits.length) {
      documents.push(...page.hits.hits.map(({_source}) => _source));
      if (documents.length >= total) break;
      const next = {scroll: '2m', scroll_id: page._scroll_id};
      page = await this.getWithQuery<SearchResponse>('/_search/scroll', next);
    }
    return {items: documents as SearchItem[], total};
  }

  /** Sends the query in the URL, since a GET request has no body. */
  private async getWithQuery<Data>(path: string, body: object) {
    const source = JSON.stringify(body);
    const params = {source, source_content_type: 'application/json'};
    return (await this.client.get<Data>(encodeURI(path), {params})).data;
  }
}

const SCROLL_SIZE = 500;

/** The app's only instance. */
export const getOnlineSearchDriver = () =>
  (driver ??= new OnlineSearchDriver(get('ELASTIC_BASE_URL')));
let driver: OnlineSearchDriver | undefined;
