import type {Geolocation} from '@/api/apiV1/types.gen';

/** City, regions and country in one line. A city named like its region appears only once. */
export const formatSubtitle = (places: readonly Geolocation[] = []) => {
  const fromSmallest = [...places].sort((a, b) => (b.level ?? 0) - (a.level ?? 0));
  return [...new Set(fromSmallest.map(({name}) => name))].join(', ');
};
