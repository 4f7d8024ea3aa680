import {call, put, putResolve, select, takeLatest} from 'typed-redux-saga';
import {get, set} from '@/core/configRegistry';
import {CONFIGS_FILE_KEY, getLocale, updateConfigs, type Locale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {getItem, getSecureItem, setItem} from '@/core/storage';
import {errorOf, type ActionOf} from '@/core/store/actions';
import {takeLatestRequest} from '@/core/store/workflows';
import {device} from '@/platform/device';
import {initialize, initializeSuccess, setLocale, setLocaleSuccess} from './i18nActions';
import {locales, supportedLanguages} from './supportedLanguages';

/** Storage key of the chosen language. Once it is set, the phone's languages are ignored. */
export const INITIAL_OS_LANGUAGE = 'INITIAL_OS_LANGUAGE';
const TAG = '@domain/i18n';

/** Chooses the language at startup and changes it later, always after loading its texts. */
export function* i18nWorkflow() {
  yield* takeLatestRequest(initialize, onI18nInitialize);
  yield* takeLatestRequest(setLocale, onSetLocale);
  yield* takeLatest([String(initializeSuccess), String(setLocaleSuccess)], setLocalizedURLs);
  yield* takeLatest(String(setLocaleSuccess), saveChosenLanguage);
}

function* onI18nInitialize(request: ActionOf<typeof initialize>) {
  try {
    const chosen = yield* call(readChosenLanguage);
    if (!chosen) yield* call(setPreferredLanguage);
    else if (!(yield* call(readStoredLocale))) yield* putResolve(updateConfigs({locale: chosen}));
    const language = yield* select(getLocale);
    yield* call(supportedLanguages[language].messages);
    yield* put(request.resolve(language));
  } catch (failure) {
    const error = errorOf(failure);
    log.error(TAG, error);
    yield* put(request.reject(error));
  }
}

export const readChosenLanguage = () =>
  getItem(INITIAL_OS_LANGUAGE).catch(() => undefined) as Promise<Locale | undefined>;

/**
 * The language in the stored settings. A phone that was restored from a backup doesn't have them,
 * because they are encrypted, but it has the chosen language.
 */
export const readStoredLocale = () =>
  getSecureItem(CONFIGS_FILE_KEY)
    .then((text) => JSON.parse(text as string).locale as Locale | undefined)
    .catch(() => undefined);

function* setPreferredLanguage() {
  const match = device.bestLanguage(locales);
  const locale = match ?? (yield* select(getLocale));
  yield* call(supportedLanguages[locale].messages);
  // Even if no language matches, because the app also counts its starts in the stored settings.
  yield* putResolve(updateConfigs({locale}));
  if (!match) throw new Error('The app supports none of the languages of the phone');
  yield* call(setItem, INITIAL_OS_LANGUAGE, match);
}

function* onSetLocale({locale, resolve, reject}: ActionOf<typeof setLocale>) {
  try {
    yield* call(supportedLanguages[locale].messages);
    yield* call([device, 'setSystemLanguage'], locale);
    yield* putResolve(updateConfigs({locale}));
    yield* put(resolve());
  } catch (failure) {
    const error = errorOf(failure);
    log.error(TAG, error);
    yield* put(reject(error));
  }
}

/** The terms of use are missing here, because they exist only in English. */
function* setLocalizedURLs() {
  const website = get('WEBSITE_BASE_URL');
  if (!website) return;
  const paths = supportedLanguages[yield* select(getLocale)].configs();
  set('FAQ_URL', website + paths['url.faq']);
  set('PRIVACY_POLICY_URL', website + paths['url.privacy-policy']);
}

function* saveChosenLanguage() {
  try {
    yield* call(setItem, INITIAL_OS_LANGUAGE, yield* select(getLocale));
  } catch (error) {
    log.error(TAG, error);
  }
}
