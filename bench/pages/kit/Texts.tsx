import {useEffect, useState} from 'react';
import {Text, View} from 'react-native';
import {IntlProvider, useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import german from '@/i18n/messages/de';
import italian from '@/i18n/messages/it';
import {Paragraph} from '@/ui/text/Paragraph';
import {timeToPaint} from './timeToPaint';

const tables = {de: german, it: italian};
type Language = keyof typeof tables;

const ids = Object.keys(german) as MessageId[];
const SHOWN = 300;
const FORMATTED = 100;
const values = {count: 3, name: 'Marit', max: 60};

/** `show('de', false)` in the page changes the language and gives the time until it is painted. */
export function Texts() {
  const [{language, isPlain}, setShown] = useState({language: 'de' as Language, isPlain: false});
  useEffect(() => {
    const show = (next: Language, isPlain: boolean) =>
      timeToPaint(() => setShown({language: next, isPlain}));
    Object.assign(window, {show});
  }, []);
  return (
    <IntlProvider locale={language} messages={tables[language]}>
      <Formatter />
      <View>
        {ids
          .slice(0, SHOWN)
          .map((id) =>
            isPlain ? (
              <Text key={id}>{tables[language][id]}</Text>
            ) : (
              <Paragraph key={id}>{id}</Paragraph>
            ),
          )}
      </View>
    </IntlProvider>
  );
}

function Formatter() {
  const {formatMessage} = useIntl();
  useEffect(() => {
    const texts = ids.slice(0, FORMATTED);
    const time = (read: (id: MessageId) => unknown) => {
      const start = performance.now();
      for (let round = 0; round < 100; round++) texts.forEach(read);
      return (performance.now() - start) / 100;
    };
    Object.assign(window, {
      format: () => time((id) => formatMessage(id, values)),
      // The cheapest way to fill a placeholder.
      replace: () => time((id) => german[id].replace('{count}', '3')),
    });
  }, [formatMessage]);
  return null;
}
