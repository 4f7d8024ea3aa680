import {useEffect, useState} from 'react';
import {getLocale, type Locale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {useSelector} from '@/core/store/hooks';
import type {Messages} from './messageIds';
import {supportedLanguages, useLoadedMessages} from './supportedLanguages';

type Texts = {locale: Locale; messages: Messages | undefined};

/** In ms. A start that hangs before it has settled the language gets texts all the same. */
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
      supportedLanguages[locale].messages().catch((error) => log.error('@domain/i18n', error));
    const timer = setTimeout(load, LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [locale, messages]);

  return texts;
}
