import {CONFIGS_FILE_KEY, initialState, type Locale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {getSecureItem} from '@/core/storage';
import {device} from '@/platform/device';
import {readChoice} from './i18nWorkflow';
import {locales, supportedLanguages} from './supportedLanguages';

/** Fetches the texts while the app is still being put together, so that they are there for its first picture. */
export async function fetchMessagesEarly(locale: Promise<Locale>) {
  try {
    await supportedLanguages[await locale].messages();
  } catch (error) {
    // The start asks again.
    log.warn('fetchMessagesEarly', error);
  }
}

/** What `i18nWorkflow` will settle on. A wrong guess could show another language for a moment. */
export async function foreseeLocale(): Promise<Locale> {
  const stored = await getSecureItem(CONFIGS_FILE_KEY).then(
    (text) => (JSON.parse(text as string).locale as Locale | undefined) ?? initialState.locale,
    () => initialState.locale,
  );
  return (await readChoice()) ? stored : (device.bestLanguage(locales) ?? stored);
}
