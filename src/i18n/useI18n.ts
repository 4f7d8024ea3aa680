import {useEffect, useState} from 'react';
import {getLocale, type Locale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {useSelector} from '@/core/store/hooks';
import {device} from '@/platform/device';
import type {Messages} from './messageIds';
import {supportedLanguages, useLoadedMessages} from './supportedLanguages';

type Texts = {locale: Locale; messages: Messages | undefined};

/**
 * In ms. If texts are still missing after this time, the hook requests them, and then again at this
 * interval. Otherwise the splash screen would stay if the app's start hangs or a request fails.
 */
const RETRY_INTERVAL_MS = 2000;

/**
 * The current language and its texts. There are no texts until those of the first language are
 * loaded. After a change of language, the old pair stays until the new texts are loaded.
 */
export function useI18n(): Texts {
  const locale = useSelector(getLocale);
  const messages = useLoadedMessages((messagesByLocale) => messagesByLocale[locale]);
  const [texts, setTexts] = useState<Texts>({locale, messages});
  if (messages && texts.messages !== messages) setTexts({locale, messages});

  useEffect(() => {
    if (messages) return;
    const load = () =>
      supportedLanguages[locale].messages().catch((error) => log.warn('@domain/i18n', error));
    const timer = setInterval(load, RETRY_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [locale, messages]);

  useEffect(() => {
    if (texts.messages) device.setPageLanguage(texts.locale);
  }, [texts]);

  return texts;
}
