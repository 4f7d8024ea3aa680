import type {ScrollView} from 'react-native';

export type SharedScroll = ReturnType<typeof createSharedScroll>;

/** Lets rows with the same content show the same part of it, also those that come later. */
export function createSharedScroll() {
  const rows = new Set<ScrollView>();
  let place = 0;
  const align = (row: ScrollView) => row.scrollTo({x: place, animated: false});
  return {
    join: (row: ScrollView | null) => {
      if (!row) return undefined;
      rows.add(row);
      return () => void rows.delete(row);
    },
    align: () => rows.forEach(align),
    follow: (x: number) => {
      // Those that follow answer with where they came to lie, rounded to their own pixels.
      if (Math.abs(x - place) < 1) return;
      place = x;
      rows.forEach(align);
    },
  };
}
