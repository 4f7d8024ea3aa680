/** Reads what an address writes with "%" signs. Links from outside are not always well formed: those stay as they are. */
export function decodeText(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
