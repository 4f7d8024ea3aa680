import {useEffect, useState} from 'react';
import {getLocale, type Locale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {useSelector} from '@/core/store/hooks';
import {device} from '@/platform/device';
import type {Messages} from './messageIds';
import {supportedLanguages, useLoadedMessages} from './supportedLanguages';

type Texts = {locale: Locale; messages: Messages | undefined};

/**
 * In ms. A start that hangs before it has settled the language gets texts all the same, and texts
 * that don't come are asked for again and again: without any, the splash would stay.
 */
const LONGEST_WAIT = 2000;

/**
 * The language in force and its texts. There are none until those of the first language are there;
 * from then on the last complete pair stays until the next one is.
 */
export function useI18n(): Texts {
  const locale = useSelector(getLocale);
  const messages = useLoadedMessages((tables) => tables[locale]);
  const [texts, setTexts] = useState<Texts>({locale, messages});
  if (messages && texts.messages !== messages) setTexts({locale, messages});

  useEffect(() => {
    if (messages) return;
    const load = () =>
      supportedLanguages[locale].messages().catch((error) => log.warn('@domain/i18n', error));
    const timer = setInterval(load, LONGEST_WAIT);
    return () => clearInterval(timer);
  }, [locale, messages]);

  useEffect(() => {
    if (texts.messages) device.nameShownLanguage(texts.locale);
  }, [texts]);

  return texts;
}
