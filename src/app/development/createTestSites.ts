import type {MarkerItem} from '@/map/mapState';

const TYPES = ['camping', 'camperplace', 'serviceplace', 'microcamping'];

/** Creates test sites around Luxembourg, always the same ones. */
export const createTestSites = (count: number, width = 4): MarkerItem[] =>
  Array.from({length: count}, (_, index) => ({
    id: `poi-${index}`,
    // Steps by these two numbers spread the sites evenly, without visible lines.
    latitude: 49.9 + (((index * 0.754877) % 1) - 0.5) * width,
    longitude: 5.1 + (((index * 0.569841) % 1) - 0.5) * width,
    type: TYPES[index % TYPES.length],
    subscriptionLevel: [10, 25, 20, 35, 20][index % 5],
    isFavorite: index % 11 === 0,
  }));
