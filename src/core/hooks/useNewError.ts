import {useState} from 'react';

/**
 * The request cache still holds the error of an earlier visit to the screen. This hook ignores an
 * error that was there when the screen was mounted.
 */
export function useNewError(error?: Error) {
  const [earlier] = useState(error);
  return error === earlier ? undefined : error;
}
