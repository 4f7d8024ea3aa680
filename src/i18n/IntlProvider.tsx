import {createContext, useContext, useMemo, type ReactNode} from 'react';
import type {Locale} from '@/core/configs/configsSlice';
import {format, type MessageValue, type MessageValues} from './format';
import {
  formatCurrency,
  formatDate,
  formatDateRange,
  formatDistance,
  formatLength,
  formatNumber,
  formatPriceRange,
  formatRange,
  formatRelativeTime,
  formatTime,
  isSingular,
  toSmallLetters,
} from './formatValues';
import type {CountId, DynamicId, Messages, MessageId} from './messageIds';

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

interface FormatCount {
  /** `formatCount('journeys.bottomSheet.day', 2)` gives "2 days". */
  (id: CountId, count: number): string;
  /** Draws the number in its own way. */
  (id: CountId, count: number, shown: ReactNode): ReactNode;
}

/** For hooks and components there is `useIntl`. */
export const createIntl = (locale: Locale, messages?: Messages) => {
  const formatMessage = ((id, values: MessageValues = {}) =>
    format(
      messages?.[id as MessageId] ?? id,
      Object.fromEntries(Object.entries(values).map(([name, value]) => [name, write(value)])),
    )) as FormatMessage;
  // Years and codes are numbers too, so there are no marks between the thousands. Whole ones are
  // written alike everywhere, and a browser's first number format takes as long as a frame.
  const write = (value: MessageValue) =>
    typeof value === 'number' && !Number.isInteger(value)
      ? formatNumber(locale, value, {useGrouping: false})
      : value;
  return {
    locale,
    formatMessage,
    formatCount: ((id: CountId, count: number, shown: ReactNode = count) =>
      formatMessage(`${id}.${isSingular(locale, count) ? 'one' : 'other'}`, {
        count: shown,
      })) as FormatCount,
    formatDate: bind(formatDate, locale),
    formatDateRange: bind(formatDateRange, locale),
    formatTime: bind(formatTime, locale),
    formatRelativeTime: bind(formatRelativeTime, locale),
    formatNumber: bind(formatNumber, locale),
    formatCurrency: bind(formatCurrency, locale),
    formatPriceRange: bind(formatPriceRange, locale),
    formatRange: bind(formatRange, locale),
    formatDistance: bind(formatDistance, locale),
    formatLength: bind(formatLength, locale),
    isSingular: bind(isSingular, locale),
    toSmallLetters: bind(toSmallLetters, locale),
  };
};

const bind =
  <Args extends unknown[], Result>(
    formatValue: (locale: Locale, ...args: Args) => Result,
    locale: Locale,
  ) =>
  (...args: Args) =>
    formatValue(locale, ...args);

const IntlContext = createContext(createIntl('en'));
