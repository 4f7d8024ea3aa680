import {useLayoutEffect} from 'react';

/** Runs before the frame is shown, so that a data hook's first frame already reads as loading. */
export const useIsomorphicLayoutEffect = useLayoutEffect;
