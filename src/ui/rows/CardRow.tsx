import type {ReactNode} from 'react';
import {View} from 'react-native';
import {saveRowHeight, type RowHeights} from './rowHeights';

type Props = {
  /** Receives the measured height, for the list's `getItemLayout`. */
  heights: RowHeights;
  index: number;
  children: ReactNode;
};

/** A card with the space around it, as one row of a long list. */
export const CardRow = ({heights, index, children}: Props) => (
  <View
    className="px-3 pb-3"
    onLayout={({nativeEvent}) => saveRowHeight(heights, index, nativeEvent.layout.height)}
  >
    {children}
  </View>
);
