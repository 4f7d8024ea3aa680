import {initialState, type Locale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {device} from '@/platform/device';
import {readChosenLanguage, readStoredLocale} from './i18nWorkflow';
import {locales, supportedLanguages} from './supportedLanguages';

/** Loads the texts while the app is still starting, so that they are there for its first render. */
export async function fetchMessagesEarly(locale: Promise<Locale>) {
  try {
    await supportedLanguages[await locale].messages();
  } catch (error) {
    // `i18nWorkflow` tries again during the start.
    log.warn('fetchMessagesEarly', error);
  }
}

/** Predicts what `i18nWorkflow` will choose. A wrong guess could briefly show another language. */
export async function predictLocale(): Promise<Locale> {
  const [chosen, stored] = await Promise.all([readChosenLanguage(), readStoredLocale()]);
  const preferred = chosen ? (stored ?? chosen) : device.bestLanguage(locales);
  return preferred ?? stored ?? initialState.locale;
}
