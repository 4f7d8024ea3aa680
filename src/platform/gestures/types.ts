import type {ReactNode} from 'react';

/** Around the whole app, and once more in each layer of the system's: nothing feels gestures outside of it. */
export interface GestureRootProps {
  children: ReactNode;
}
