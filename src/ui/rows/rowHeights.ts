/**
 * What each row of cards has measured, the gap below it included. With it a long list can open in the
 * middle, also when large letters make some cards higher than others. Without it a list takes the rows
 * that it has never drawn for lower than they are, and may stay empty after a wide leap.
 */
export type RowHeights = (number | undefined)[];

/** Of a card with letters of the usual size, and the gap below it. */
const USUAL = 148;

export function noteRow(heights: RowHeights, index: number, height: number) {
  // While another screen covers the list, a browser measures its rows as nothing.
  if (height) heights[index] = height;
}

/** Where a row stands among the others, whether or not it is drawn. */
export function findRow(heights: RowHeights, index: number) {
  let offset = 0;
  for (let above = 0; above < index; above++) offset += heights[above] ?? USUAL;
  return {index, offset, length: heights[index] ?? USUAL};
}
