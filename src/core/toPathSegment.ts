/**
 * Encodes text from outside the app as one segment of a URL's path. Returns undefined for "." and
 * "..", which lead to other pages even when they are encoded.
 */
export const toPathSegment = (text: string) =>
  text === '.' || text === '..' ? undefined : encodeURIComponent(text);
