import type {ReactNode} from 'react';

/** Gestures work only inside it. Put it around the whole app, and also inside each `Modal`. */
export interface GestureRootProps {
  children: ReactNode;
}
