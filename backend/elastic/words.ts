import type {Scalar} from '@/api/elastic/types.gen';
import {fold} from '../world/fold';

/**
 * Returns a function that rates how well a field matches the words of `text`; 0 means not at all.
 * Fields that aren't in `texts`, such as ids, must match exactly.
 */
export const readWords = (text: string) => {
  const words = fold(text).split(' ');
  const countFound = (known: string) => words.filter((word) => known.includes(` ${word} `)).length;
  return (field: string, values: readonly Scalar[]) =>
    texts.has(field) ? rate(values, countFound) : Number(values.includes(text));
};

/** Like `readWords`, but the words must follow each other in this order. */
export const readPhrase = (phrase: string) => {
  const wanted = ` ${fold(phrase)} `;
  const countFound = (known: string) => (known.includes(wanted) ? countWords(wanted) : 0);
  return (values: readonly Scalar[]) => rate(values, countFound);
};

const texts = new Set(['title', 'name', 'names', 'originalName', 'subtitle']);

/** Names with fewer other words rate higher: "München" comes before "Garching bei München". */
const rate = (values: readonly Scalar[], countFound: (text: string) => number) =>
  Math.max(
    0,
    ...values.map((value) => {
      const text = between(value);
      const found = countFound(text);
      return found && found / Math.sqrt(countWords(text));
    }),
  );

/** Folds a text and puts spaces around it, so that only whole words are found. */
const between = (text: Scalar) => {
  const known = folded.get(text);
  if (known) return known;
  const words = ` ${fold(`${text}`)} `;
  folded.set(text, words);
  return words;
};
// Folding is slow, and a search looks at the same hundred thousand names every time.
const folded = new Map<Scalar, string>();

const countWords = (text: string) => text.split(' ').length - 2;
