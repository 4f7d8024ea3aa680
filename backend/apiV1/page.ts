interface Paging {
  pageIndex?: number;
  itemsPerPage?: number;
  sortOrder?: 'asc' | 'desc';
}

/** Returns one page of `items`, which must be sorted newest first. Pages are numbered from 1. */
export const toPage = <Item, Shown>(
  items: readonly Item[],
  {pageIndex = 1, itemsPerPage = 5, sortOrder = 'desc'}: Paging,
  show: (item: Item) => Shown,
) => {
  const sorted = sortOrder === 'asc' ? [...items].reverse() : items;
  const start = (pageIndex - 1) * itemsPerPage;
  return {
    pageIndex,
    itemsPerPage,
    totalItems: items.length,
    maxAllowed: items.length,
    items: sorted.slice(start, start + itemsPerPage).map(show),
  };
};
