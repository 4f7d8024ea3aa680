import {useEffect, useState} from 'react';

const DEBOUNCE_MS = 200;

/** Debounces the text. The initial text and an empty text are returned at once. */
export function useDebouncedQuery(query: string) {
  const [debouncedQuery, setDebouncedQuery] = useState(query);
  if (!query && debouncedQuery) setDebouncedQuery('');
  useEffect(() => {
    const timer = setTimeout(() => setDebouncedQuery(query), DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [query]);
  return debouncedQuery;
}
