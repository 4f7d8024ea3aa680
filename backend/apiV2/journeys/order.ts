/** Orders count from 1. Beyond either end means at that end. */
export const putAt = <Item>(others: readonly Item[], item: Item, order: number) =>
  others.toSpliced(Math.max(order - 1, 0), 0, item);
