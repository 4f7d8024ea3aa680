import {foldText} from '@/core/foldText';

/**
 * The text as HTML, with the first match of the query in bold. Ignores accents and case: "zur"
 * matches "Zürich".
 */
export const highlightQuery = (text = '', query = '') => {
  const foldedQuery = foldText(query);
  const start = foldedQuery ? foldText(text).indexOf(foldedQuery) : -1;
  if (start < 0) return escapeHtml(text);

  const parts = {before: '', match: '', after: ''};
  let position = 0;
  for (const letter of text.match(LETTERS) ?? []) {
    // Folded text may be longer or shorter, so its offsets can't cut the original.
    const end = position + foldText(letter).length;
    const part =
      end <= start ? 'before' : position < start + foldedQuery.length ? 'match' : 'after';
    parts[part] += letter;
    position = end;
  }
  return `${escapeHtml(parts.before)}<strong>${escapeHtml(parts.match)}</strong>${escapeHtml(parts.after)}`;
};

/** Matches each character together with its combining accents. */
const LETTERS = /.[\u0300-\u036f]*/gsu;

/** Names come from outside, so they must not be read as HTML. */
const escapeHtml = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
