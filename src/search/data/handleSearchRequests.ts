import {call, put, select, type SagaGenerator} from 'typed-redux-saga';
import {LOCALE_MAPPING} from '@/api/localeMapping';
import {DEFAULT_LOCALE, getLocale, LOCALES, type Locale} from '@/core/configs/configsSlice';
import type {Action, ActionCreator} from '@/core/store/actions';
import {takeEveryRequest} from '@/core/store/workflows';
import {isValidFilterSet} from '../drivers/filterOperators';
import type {SearchDriver} from '../searchDriver';
import {
  fetchCount,
  fetchSearchSuggestions,
  fetchSeoLocation,
  fetchTranslations,
  getCountCacheKey,
  getSearchCacheKey,
} from '../searchSlice';
import {
  getCount,
  getIsPageFetched,
  getPagedSuggestions,
  getSuggestionsCount,
} from './searchSelectors';

type GetDriver = () => SagaGenerator<SearchDriver>;

/** Answers the requests of the search slice from the store, or else from a driver. They may overlap. */
export function* handleSearchRequests(getDriver: GetDriver) {
  yield* takeEverySearchRequest(fetchSearchSuggestions, function* (request) {
    const {filters, options, pagination, query} = request;
    const current = yield* select(getCurrentLocale);
    const {locale = current} = request;
    if (!isValidFilterSet(filters, options)) {
      return yield* put(request.resolve(request, NO_RESULTS, locale));
    }
    const page = {key: getSearchCacheKey(filters, options), ...pagination};
    if (locale === current && (yield* select(getIsPageFetched, page))) {
      const items = (yield* select(getPagedSuggestions, page)) ?? [];
      const total = (yield* select(getSuggestionsCount, page)) ?? 0;
      // The result is already in the store, so the action isn't dispatched. It only resolves the
      // caller's promise.
      return request.resolve(request, {items, total}, locale);
    }
    const result = yield* runWithDriver(getDriver, (driver) => {
      driver.setLocale(locale);
      return driver.fetchSuggestions(filters, options, pagination, query);
    });
    return yield* put(request.resolve(request, result, locale));
  });

  yield* takeEverySearchRequest(fetchCount, function* (request) {
    const {filters, options} = request;
    const locale = yield* select(getCurrentLocale);
    if (!isValidFilterSet(filters, options)) return yield* put(request.resolve(request, 0, locale));
    const stored = yield* select(getCount, {key: getCountCacheKey(filters, options)});
    if (stored) return request.resolve(request, stored, locale);
    const count = yield* runWithDriver(getDriver, (driver) => {
      driver.setLocale(locale);
      return driver.fetchPoiCount(filters, options);
    });
    return yield* put(request.resolve(request, count, locale));
  });

  yield* takeEverySearchRequest(fetchTranslations, function* (request) {
    const languages = LOCALES.filter((language) => language !== request.currentLocale);
    const results = yield* runWithDriver(getDriver, (driver) =>
      Promise.all(
        languages.map((lang) =>
          driver.fetchById(request.id, `geolocation-${LOCALE_MAPPING[lang].searchIndex}`),
        ),
      ),
    );
    const translations = results.map(({items}, i) => ({lang: languages[i], ...items[0]}));
    yield* put(request.resolve(request, translations));
  });

  yield* takeEverySearchRequest(fetchSeoLocation, function* (request) {
    const {items} = yield* runWithDriver(getDriver, (driver) =>
      driver.fetchSeoLocation(request.slug),
    );
    yield* put(request.resolve(request, items));
  });
}

const NO_RESULTS = {items: [], total: 0};

/** Failure actions contain the request that they belong to, as success actions do. */
const takeEverySearchRequest = <Args extends unknown[], Fields extends RejectableRequest>(
  creator: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
) => takeEveryRequest(creator, handle, (request, error) => request.reject(request as never, error));
type RejectableRequest = {reject: (request: never, error: unknown) => Action};

/** Rejects a response after a change of the network mode: it belongs to the other driver. */
function* runWithDriver<Result>(
  getDriver: GetDriver,
  request: (driver: SearchDriver) => Promise<Result>,
) {
  const driver = yield* call(getDriver);
  const result = yield* call(request, driver);
  if ((yield* call(getDriver)) !== driver)
    throw new Error('The network mode has changed meanwhile');
  return result;
}

const getCurrentLocale = (state: Parameters<typeof getLocale>[0]): Locale =>
  getLocale(state) || DEFAULT_LOCALE;
