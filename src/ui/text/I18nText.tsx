import {Children, useMemo, type ReactElement, type ReactNode} from 'react';
import {Text, type TextProps} from 'react-native';
import type {MessageValues} from '@/i18n/format';
import {useIntl, type FormattingContext} from '@/i18n/IntlProvider';
import {dynamicId, type DynamicId, type MessageId} from '@/i18n/messageIds';

type Formatting =
  | {formatter?: 'message'; values?: MessageValues; options?: undefined}
  | {formatter: 'date' | 'time'; values?: undefined; options?: Intl.DateTimeFormatOptions}
  | {formatter: 'relativeTime'; values?: undefined; options?: Intl.RelativeTimeFormatOptions}
  | {formatter: 'number'; values?: undefined; options?: Intl.NumberFormatOptions};

/** Write an id as `messageId('…')`, or as `dynamicId(…)` if it is known only at runtime. */
export type MessageChildren =
  | MessageId
  | DynamicId
  | ReactElement
  | number
  | boolean
  | null
  | undefined
  | readonly MessageChildren[];

type Content =
  | {children?: MessageChildren}
  | {formatter: 'date' | 'time' | 'relativeTime' | 'number'; children?: ReactNode}
  /** Texts that are shown unchanged, not message ids. */
  | {isLocalized: true; children?: ReactNode};

export type I18nTextProps = Omit<TextProps, 'children'> &
  Formatting &
  Content & {isLocalized?: boolean};

/** Shows each text child as the message with that id. Numbers and elements stay as they are. */
export function I18nText({
  children,
  isLocalized = false,
  formatter,
  values,
  options,
  ...rest
}: I18nTextProps) {
  const intl = useIntl();
  const content = useMemo(() => {
    if (isLocalized) return children;
    const formatting = {formatter, values, options} as Formatting;
    return Children.map(children, (child) =>
      typeof child === 'string' ? format(intl, child, formatting) : child,
    );
  }, [intl, children, isLocalized, formatter, values, options]);
  return <Text {...rest}>{content}</Text>;
}

const format = (
  intl: FormattingContext,
  text: string,
  {formatter, values, options}: Formatting,
) => {
  switch (formatter) {
    case 'date':
      return intl.formatDate(text, options);
    case 'time':
      return intl.formatTime(text, options);
    case 'relativeTime':
      return intl.formatRelativeTime(text, options);
    case 'number':
      return intl.formatNumber(text, options);
    default:
      return intl.formatMessage(dynamicId(text), values ?? {});
  }
};
