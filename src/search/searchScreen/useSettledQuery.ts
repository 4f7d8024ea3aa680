import {useEffect, useState} from 'react';

const PAUSE_MS = 200;

/** Debounces the text. The initial text and an empty text are returned at once. */
export function useSettledQuery(query: string) {
  const [settled, setSettled] = useState(query);
  if (!query && settled) setSettled('');
  useEffect(() => {
    const timer = setTimeout(() => setSettled(query), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [query]);
  return settled;
}
