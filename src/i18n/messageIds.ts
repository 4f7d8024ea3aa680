import type english from './messages/en';

export type MessageId = keyof typeof english;
/** The part of an id before `.one` and `.other`. */
export type CountId = {
  [Id in MessageId]: Id extends `${infer Stem}.one`
    ? `${Stem}.other` extends MessageId
      ? Stem
      : never
    : never;
}[MessageId];
export type Messages = Readonly<Record<MessageId, string>>;

/** For an id as a JSX child: there the compiler accepts any text, even a misspelt id. */
export const messageId = (id: MessageId) => id;

declare const dynamic: unique symbol;
/** An id that is known only at runtime. */
export type DynamicId = string & {readonly [dynamic]: true};

/**
 * For ids that contain data or are passed as plain strings, which the compiler can't check. If all
 * values are known, use a template string instead: `language.${locale}`.
 */
export const dynamicId = (text: string) => text as DynamicId;

/** The prop `Text` takes a message id or, if the prop `IsLocalized` is true, a text. */
export type LocalizableProps<Text extends string, IsLocalized extends string> =
  | ({[Name in Text]?: MessageId | DynamicId} & {[Name in IsLocalized]?: false})
  | ({[Name in Text]?: string} & {[Name in IsLocalized]: true});
