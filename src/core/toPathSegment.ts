/**
 * Outside text as one part of an address. There is none for "." and "..", which lead to other
 * pages however they are written.
 */
export const toPathSegment = (text: string) =>
  text === '.' || text === '..' ? undefined : encodeURIComponent(text);
