/** Decodes "%20" and the like. Malformed text, as in some links from outside, stays unchanged. */
export function safeDecodeURIComponent(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
