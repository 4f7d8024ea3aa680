import {useEffect, useState} from 'react';

const PAUSE_MS = 200;

/** The text once nobody has typed for a moment. What stands there at first counts at once, and so does an empty field. */
export function useSettledQuery(query: string) {
  const [settled, setSettled] = useState(query);
  if (!query && settled) setSettled('');
  useEffect(() => {
    const timer = setTimeout(() => setSettled(query), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [query]);
  return settled;
}
