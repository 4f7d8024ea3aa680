import type {Geolocation} from '@/api/apiV1/types.gen';

/** City, regions and country in a line. A city that bears the name of its region is named once. */
export const formatSubtitle = (places: readonly Geolocation[] = []) => {
  const fromSmallest = [...places].sort((a, b) => (b.level ?? 0) - (a.level ?? 0));
  return [...new Set(fromSmallest.map(({name}) => name))].join(', ');
};
