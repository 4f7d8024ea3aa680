import {useLayoutEffect} from 'react';

/** Runs before the first frame is shown, so that data hooks are already loading in that frame. */
export const useIsomorphicLayoutEffect = useLayoutEffect;
