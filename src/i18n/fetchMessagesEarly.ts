import {CONFIGS_FILE_KEY, initialState, type Locale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {getSecureItem} from '@/core/storage';
import {device} from '@/platform/device';
import {readChosenLanguage} from './i18nWorkflow';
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
  const stored = await getSecureItem(CONFIGS_FILE_KEY).then(
    (text) => (JSON.parse(text as string).locale as Locale | undefined) ?? initialState.locale,
    () => initialState.locale,
  );
  return (await readChosenLanguage()) ? stored : (device.bestLanguage(locales) ?? stored);
}
