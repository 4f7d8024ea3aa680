import type english from './messages/en';

export type MessageId = keyof typeof english;
/** What stands before `.one` and `.other`. */
export type CountId = {
  [Id in MessageId]: Id extends `${infer Stem}.one`
    ? `${Stem}.other` extends MessageId
      ? Stem
      : never
    : never;
}[MessageId];
export type Messages = Readonly<Record<MessageId, string>>;

/** For ids between tags: there the compiler takes a literal for any text, and would miss a misspelt one. */
export const messageId = (id: MessageId) => id;

declare const dynamic: unique symbol;
/** An id that only the running app knows. */
export type DynamicId = string & {readonly [dynamic]: true};

/**
 * For ids that data completes or that travel as plain text: the compiler can't check these.
 * Where the values are a closed list, a template text does without: `language.${locale}`.
 */
export const dynamicId = (text: string) => text as DynamicId;

/** Two inputs: a message id, or a finished text where the second one says so. */
export type Wording<Text extends string, IsLocalized extends string> =
  | ({[Name in Text]?: MessageId | DynamicId} & {[Name in IsLocalized]?: false})
  | ({[Name in Text]?: string} & {[Name in IsLocalized]: true});
