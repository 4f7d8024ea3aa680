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
  formatRelativeTime,
  formatTime,
  isSingular,
  joinRange,
  toLowerCaseInSentence,
} from './formatValues';
import type {CountId, DynamicId, Messages, MessageId} from './messageIds';

type Props = {locale: Locale; messages: Messages | undefined; children: ReactNode};

/** Sets the language for everything inside. Without `messages`, texts show as their ids. */
export function IntlProvider({locale, messages, children}: Props) {
  const intl = useMemo(() => createIntl(locale, messages), [locale, messages]);
  return <IntlContext value={intl}>{children}</IntlContext>;
}

/** Formats messages, dates, numbers and amounts for the current language. */
export const useIntl = () => useContext(IntlContext);

export type FormattingContext = ReturnType<typeof createIntl>;

export interface FormatMessage {
  (id: MessageId | DynamicId, values?: Readonly<Record<string, string | number>>): string;
  /** If a value is an element or a function for a tag, the result is a React node, not a string. */
  (id: MessageId | DynamicId, values: MessageValues): ReactNode;
}

interface FormatCount {
  /** `formatCount('journeys.bottomSheet.day', 2)` gives "2 days". */
  (id: CountId, count: number, formattedCount?: string): string;
  /** Shows `formattedCount` instead of the plain number, such as the number in bold. */
  (id: CountId, count: number, formattedCount: ReactNode): ReactNode;
}

/** For code outside of React. Hooks and components call `useIntl`. */
export const createIntl = (locale: Locale, messages?: Messages) => {
  const formatMessage = ((id, values: MessageValues = {}) =>
    format(
      messages?.[id as MessageId] ?? id,
      Object.fromEntries(
        Object.entries(values).map(([name, value]) => [name, formatDecimal(value)]),
      ),
    )) as FormatMessage;
  // A number may be a year or a code, so there are no thousands separators. Whole numbers don't go
  // through `Intl`, because the first number format takes a browser as long as a whole frame.
  const formatDecimal = (value: MessageValue) =>
    typeof value === 'number' && !Number.isInteger(value)
      ? formatNumber(locale, value, {useGrouping: false})
      : value;
  return {
    locale,
    formatMessage,
    formatCount: ((id: CountId, count: number, formattedCount: ReactNode = count) =>
      formatMessage(`${id}.${isSingular(locale, count) ? 'one' : 'other'}`, {
        count: formattedCount,
      })) as FormatCount,
    formatDate: bind(formatDate, locale),
    formatDateRange: bind(formatDateRange, locale),
    formatTime: bind(formatTime, locale),
    formatRelativeTime: bind(formatRelativeTime, locale),
    formatNumber: bind(formatNumber, locale),
    formatCurrency: bind(formatCurrency, locale),
    formatPriceRange: bind(formatPriceRange, locale),
    joinRange: bind(joinRange, locale),
    formatDistance: bind(formatDistance, locale),
    formatLength: bind(formatLength, locale),
    isSingular: bind(isSingular, locale),
    toLowerCaseInSentence: bind(toLowerCaseInSentence, locale),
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
