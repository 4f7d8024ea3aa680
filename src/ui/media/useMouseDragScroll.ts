import type {RefObject} from 'react';
import type {ScrollView} from 'react-native';

/** Only for browsers: lets the mouse drag a horizontal scroll view as a finger does. */
export const useMouseDragScroll = (_view: RefObject<ScrollView | null>) => {};
