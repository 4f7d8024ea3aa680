import {foldText} from '@/core/foldText';

/**
 * The text as HTML, with the first match of the query in bold. Ignores accents and case: "zur"
 * matches "Zürich".
 */
export const highlightQuery = (text = '', query = '') => {
  const wanted = foldText(query);
  const start = wanted ? foldText(text).indexOf(wanted) : -1;
  if (start < 0) return escape(text);

  const parts = {before: '', match: '', after: ''};
  let position = 0;
  for (const letter of text.match(LETTERS) ?? []) {
    // Folded text may be longer or shorter, so its offsets can't cut the original.
    const end = position + foldText(letter).length;
    const part = end <= start ? 'before' : position < start + wanted.length ? 'match' : 'after';
    parts[part] += letter;
    position = end;
  }
  return `${escape(parts.before)}<strong>${escape(parts.match)}</strong>${escape(parts.after)}`;
};

/** Matches each character together with its combining accents. */
const LETTERS = /.[\u0300-\u036f]*/gsu;

/** Names come from outside, so they must not be read as HTML. */
const escape = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
