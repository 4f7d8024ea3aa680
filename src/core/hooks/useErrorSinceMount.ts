import {useState} from 'react';

/**
 * The request cache still holds the error of an earlier visit to the screen. This hook ignores an
 * error that was there when the screen was mounted.
 */
export function useErrorSinceMount(error?: Error) {
  const [errorAtMount] = useState(error);
  return error === errorAtMount ? undefined : error;
}
