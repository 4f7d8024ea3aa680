import type {RefObject} from 'react';
import type {ScrollView} from 'react-native';

/** In a browser, lets the mouse drag a horizontal scroll view as a finger does. Phones need no help. */
export const useMouseDragScroll = (_view: RefObject<ScrollView | null>) => {};
