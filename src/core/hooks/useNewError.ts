import {useState} from 'react';

/** The request cache still knows what went wrong the last time. For a screen that opens anew it doesn't count. */
export function useNewError(error?: Error) {
  const [earlier] = useState(error);
  return error === earlier ? undefined : error;
}
