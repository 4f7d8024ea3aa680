import {useDeferredValue} from 'react';

/**
 * False in the first render, true right after it. Render slow parts only when it is true, so that
 * the rest of the screen shows first.
 */
export const useIsAfterFirstRender = () => useDeferredValue(true, false);
