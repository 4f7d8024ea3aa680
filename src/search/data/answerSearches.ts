import {call, put, select, type SagaGenerator} from 'typed-redux-saga';
import {DEFAULT_LOCALE, getLocale, LOCALES, type Locale} from '@/core/configs/configsSlice';
import type {Action, ActionCreator} from '@/core/store/actions';
import {takeEveryRequest} from '@/core/store/workflows';
import {replaceImageUrlDomain} from '@/locations/imageUrls';
import {isValidFilterSet} from '../drivers/filterOperators';
import type {SearchDriver, SearchItem} from '../searchDriver';
import {
  fetchCount,
  fetchSearchSuggestions,
  fetchSeoLocation,
  fetchTranslations,
  getCountCacheKey,
  getSearchCacheKey,
} from '../searchSlice';
import {getCount, getIsAnswered, getPagedSuggestions, getSuggestionsCount} from './searchSelectors';

type GetDriver = () => SagaGenerator<SearchDriver>;

/** Answers the requests of the search slice from the store, or else from a driver. They may overlap. */
export function* answerSearches(getDriver: GetDriver) {
  yield* takeEveryQuestion(fetchSearchSuggestions, function* (request) {
    const {filters, options, pagination, query} = request;
    const current = yield* select(getCurrentLocale);
    const {locale = current} = request;
    if (!isValidFilterSet(filters, options)) {
      return yield* put(request.resolve(request, NOTHING, locale));
    }
    const page = {key: getSearchCacheKey(filters, options), ...pagination};
    if (locale === current && (yield* select(getIsAnswered, page))) {
      const items = (yield* select(getPagedSuggestions, page)) ?? [];
      const total = (yield* select(getSuggestionsCount, page)) ?? 0;
      // The result is already in the store, so the action isn't dispatched. It only resolves the
      // caller's promise.
      return request.resolve(request, {items, total}, locale);
    }
    const result = yield* ask(getDriver, (driver) => {
      driver.setLocale(locale);
      return driver.fetchSuggestions(filters, options, pagination, query);
    });
    const items = result.items.map(withOwnThumbnail);
    return yield* put(request.resolve(request, {...result, items}, locale));
  });

  yield* takeEveryQuestion(fetchCount, function* (request) {
    const {filters, options} = request;
    const locale = yield* select(getCurrentLocale);
    if (!isValidFilterSet(filters, options)) return yield* put(request.resolve(request, 0, locale));
    const stored = yield* select(getCount, {key: getCountCacheKey(filters, options)});
    if (stored) return request.resolve(request, stored, locale);
    const count = yield* ask(getDriver, (driver) => {
      driver.setLocale(locale);
      return driver.fetchPoiCount(filters, options);
    });
    return yield* put(request.resolve(request, count, locale));
  });

  yield* takeEveryQuestion(fetchTranslations, function* (request) {
    const languages = LOCALES.filter((language) => language !== request.currentLocale);
    const answers = yield* ask(getDriver, (driver) =>
      Promise.all(languages.map((lang) => driver.fetchById(request.id, `geolocation-${lang}`))),
    );
    const translations = answers.map(({items}, i) => ({lang: languages[i], ...items[0]}));
    yield* put(request.resolve(request, translations));
  });

  yield* takeEveryQuestion(fetchSeoLocation, function* (request) {
    const {items} = yield* ask(getDriver, (driver) => driver.fetchSeoLocation(request.slug));
    yield* put(request.resolve(request, items));
  });
}

const NOTHING = {items: [], total: 0};

/** Failure actions contain the question that they belong to, as success actions do. */
const takeEveryQuestion = <Args extends unknown[], Fields extends Refusable>(
  creator: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
) => takeEveryRequest(creator, handle, (request, error) => request.reject(request as never, error));
type Refusable = {reject: (question: never, error: unknown) => Action};

/** Rejects a response after a change of the network mode: it belongs to the other driver. */
function* ask<Answer>(getDriver: GetDriver, question: (driver: SearchDriver) => Promise<Answer>) {
  const driver = yield* call(getDriver);
  const answer = yield* call(question, driver);
  if ((yield* call(getDriver)) !== driver)
    throw new Error('The network mode has changed meanwhile');
  return answer;
}

const getCurrentLocale = (state: Parameters<typeof getLocale>[0]): Locale =>
  getLocale(state) || DEFAULT_LOCALE;

const withOwnThumbnail = (item: SearchItem): SearchItem =>
  item.thumbnail ? {...item, thumbnail: replaceImageUrlDomain(item.thumbnail)} : item;
