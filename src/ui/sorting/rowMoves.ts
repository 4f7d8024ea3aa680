import {createContext} from 'react';

export type RowMoves = {
  keys: readonly string[];
  /** Moves a row by one place, downwards for 1 and upwards for -1. */
  move: (key: string, by: 1 | -1) => void;
};

/** How the rows of a `SortableList` are moved without dragging. */
export const RowMovesContext = createContext<RowMoves>({keys: [], move: () => {}});
/** The key of the row around a component. */
export const RowKeyContext = createContext('');

/** The order after a row has moved to the next place in one direction, if there is one. */
export function moveByOne(
  keys: readonly string[],
  key: string,
  by: 1 | -1,
  getPlaceId: (key: string, keys: readonly string[]) => unknown,
) {
  const from = keys.indexOf(key);
  const others = keys.toSpliced(from, 1);
  for (let to = from + by; to in keys; to += by) {
    const moved = others.toSpliced(to, 0, key);
    if (getPlaceId(key, moved) !== getPlaceId(key, keys)) return moved;
  }
  return undefined;
}
