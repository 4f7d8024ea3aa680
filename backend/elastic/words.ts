import type {Scalar} from '@/api/elastic/types.gen';
import {normalizeText} from '../world/normalizeText';

/**
 * Returns a function that rates how well a field matches the words of `text`; 0 means not at all.
 * Fields that aren't in `textFields`, such as ids, must match exactly.
 */
export const createWordMatcher = (text: string) => {
  const words = normalizeText(text).split(' ');
  const countFound = (known: string) => words.filter((word) => known.includes(` ${word} `)).length;
  return (field: string, values: readonly Scalar[]) =>
    textFields.has(field) ? rate(values, countFound) : Number(values.includes(text));
};

/** Like `createWordMatcher`, but the words must follow each other in this order. */
export const createPhraseMatcher = (phrase: string) => {
  const wanted = ` ${normalizeText(phrase)} `;
  const countFound = (known: string) => (known.includes(wanted) ? countWords(wanted) : 0);
  return (values: readonly Scalar[]) => rate(values, countFound);
};

const textFields = new Set(['title', 'name', 'names', 'originalName', 'subtitle']);

/** Names with fewer other words rate higher: "München" comes before "Garching bei München". */
const rate = (values: readonly Scalar[], countFound: (text: string) => number) =>
  Math.max(
    0,
    ...values.map((value) => {
      const text = toPaddedWords(value);
      const found = countFound(text);
      return found && found / Math.sqrt(countWords(text));
    }),
  );

/** Normalizes a text and puts spaces around it, so that only whole words are found. */
const toPaddedWords = (text: Scalar) => {
  const known = normalizedTexts.get(text);
  if (known) return known;
  const words = ` ${normalizeText(`${text}`)} `;
  normalizedTexts.set(text, words);
  return words;
};
// Cached, because normalizing is slow, and every search reads the same hundred thousand names.
const normalizedTexts = new Map<Scalar, string>();

const countWords = (text: string) => text.split(' ').length - 2;
