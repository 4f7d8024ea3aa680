/** `order` starts at 1. Values that are too low or too high mean the first or the last place. */
export const insertAt = <Item>(others: readonly Item[], item: Item, order: number) =>
  others.toSpliced(Math.max(order - 1, 0), 0, item);
