/**
 * The measured height of each row of cards, including the gap below it. With these heights, a long
 * list can open in the middle, even if a large font size makes some cards higher. Without them, the
 * list underestimates rows that were never rendered, and may stay empty after a long jump.
 */
export type RowHeights = (number | undefined)[];

/** Height of a card at the normal font size, including the gap below it. */
const DEFAULT_HEIGHT = 148;

export function saveRowHeight(heights: RowHeights, index: number, height: number) {
  // Browsers report a height of 0 while another screen covers the list.
  if (height) heights[index] = height;
}

/** Position and height of a row, for `getItemLayout`. `DEFAULT_HEIGHT` stands for unmeasured rows. */
export function getRowLayout(heights: RowHeights, index: number) {
  let offset = 0;
  for (let above = 0; above < index; above++) offset += heights[above] ?? DEFAULT_HEIGHT;
  return {index, offset, length: heights[index] ?? DEFAULT_HEIGHT};
}
