import {createContext, useContext, useMemo, type ReactNode} from 'react';
import type {Locale} from '@/core/configs/configsSlice';
import {format, type MessageValues} from './format';
import {
  formatCurrency,
  formatDate,
  formatNumber,
  formatRelativeTime,
  formatTime,
} from './formatValues';
import type {DynamicId, Messages, MessageId} from './messageIds';

type Props = {locale: Locale; messages: Messages | undefined; children: ReactNode};

/** Everything below formats in this language. Without messages, ids stand in their place. */
export function IntlProvider({locale, messages, children}: Props) {
  const intl = useMemo(() => createIntl(locale, messages), [locale, messages]);
  return <IntlContext value={intl}>{children}</IntlContext>;
}

/** Formats messages, dates, numbers and amounts in the language in force. */
export const useIntl = () => useContext(IntlContext);

export type FormattingContext = ReturnType<typeof createIntl>;

export interface FormatMessage {
  (id: MessageId | DynamicId, values?: Readonly<Record<string, string | number>>): string;
  /** With elements or tag functions among the values, the result is something to render. */
  (id: MessageId | DynamicId, values: MessageValues): ReactNode;
}

const createIntl = (locale: Locale, messages?: Messages) => ({
  locale,
  formatMessage: ((id, values) =>
    format(messages?.[id as MessageId] ?? id, values)) as FormatMessage,
  formatDate: bind(formatDate, locale),
  formatTime: bind(formatTime, locale),
  formatRelativeTime: bind(formatRelativeTime, locale),
  formatNumber: bind(formatNumber, locale),
  formatCurrency: bind(formatCurrency, locale),
});

const bind =
  <Args extends unknown[]>(
    formatValue: (locale: Locale, ...args: Args) => string,
    locale: Locale,
  ) =>
  (...args: Args) =>
    formatValue(locale, ...args);

const IntlContext = createContext(createIntl('en'));
