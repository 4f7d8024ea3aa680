import type {SearchItem} from '../../searchDriver';
import type {SuggestionRow} from './statements';

/** Sites first, then places. */
export const toItems = (rows: readonly SuggestionRow[]): SearchItem[] => [
  ...rows.filter(({site_code}) => site_code).map(toSite),
  ...processItemsWithoutSitecode(rows.filter(({site_code}) => !site_code)),
];

const toSite = (row: SuggestionRow): SearchItem => ({
  id: row.id,
  title: row.title,
  subtitle: row.subtitle ?? '',
  location: toLocation(row),
  permalink: '',
  sitecode: row.site_code!,
  type: row.poi_type ?? undefined,
});

/** A town on a border comes with both countries: it stands as one place with several ids. */
const processItemsWithoutSitecode = (rows: readonly SuggestionRow[]): SearchItem[] => {
  const places = new Map<string, SuggestionRow[]>();
  for (const row of rows) {
    const place = JSON.stringify([row.title, toLocation(row)]);
    places.set(place, [...(places.get(place) ?? []), row]);
  }
  return [...places.values()].map((same) => ({
    id: same[0].id,
    name: same[0].title,
    location: toLocation(same[0]),
    permalink: '',
    type: same[0].type,
    ...(same.length > 1 && {multipleLocationsIds: same.map(({id}) => id)}),
  }));
};

/** A record without a position has zeros. */
const toLocation = ({latitude: lat, longitude: lon}: SuggestionRow) =>
  lat && lon ? {lat, lon} : {lat: 0, lon: 0};
