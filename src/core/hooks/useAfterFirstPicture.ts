import {useDeferredValue} from 'react';

/** False while the component is first drawn, true right after. What waits for it holds up nothing that doesn't. */
export const useAfterFirstPicture = () => useDeferredValue(true, false);
