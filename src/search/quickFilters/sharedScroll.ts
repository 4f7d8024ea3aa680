import type {ScrollView} from 'react-native';

export type SharedScroll = ReturnType<typeof createSharedScroll>;

/** Keeps rows with the same content at the same scroll position, also rows that mount later. */
export function createSharedScroll() {
  const rows = new Set<ScrollView>();
  let place = 0;
  const align = (row: ScrollView) => row.scrollTo({x: place, animated: false});
  return {
    addRow: (row: ScrollView | null) => {
      if (!row) return undefined;
      rows.add(row);
      return () => void rows.delete(row);
    },
    align: () => rows.forEach(align),
    followScroll: (x: number) => {
      // The other rows report this position back, rounded to pixels. Ignoring that avoids a loop.
      if (Math.abs(x - place) < 1) return;
      place = x;
      rows.forEach(align);
    },
  };
}
