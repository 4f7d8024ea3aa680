import type {ReactNode} from 'react';
import Sortable from 'react-native-sortables';

/** Keeps its place in a `SortableList` while others move around it. */
export const FixedRow = ({children}: {children: ReactNode}) => (
  <Sortable.Handle mode="fixed-order">{children}</Sortable.Handle>
);
