import {useState} from 'react';
import type {LayoutChangeEvent} from 'react-native';

/** A view's height, 0 until it is laid out, and what the view needs as its `onLayout`. */
export function useComponentHeight() {
  const [height, setHeight] = useState(0);
  const onLayout = ({nativeEvent}: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  return [height, onLayout] as const;
}
