import type {PriceRecord} from '@/locations/prices/prices';
import type {SearchItem} from '../../searchDriver';
import type {SuggestionRow} from './statements';

/** Sites first, then places. */
export const toItems = (rows: readonly SuggestionRow[]): SearchItem[] => [
  ...rows.filter(({site_code}) => site_code).map(toSite),
  ...processItemsWithoutSitecode(rows.filter(({site_code}) => !site_code)),
];

const toSite = (row: SuggestionRow): SearchItem => ({
  ...toCardItem(row),
  subtitle: row.subtitle ?? '',
  location: toLocation(row),
  permalink: '',
  type: row.poi_type ?? undefined,
  poiType: row.poi_type ?? undefined,
});

/** What the card of a site shows. */
export const toCardItem = (row: SuggestionRow) => ({
  id: row.id,
  sitecode: row.site_code!,
  title: row.title,
  subtitle: row.subtitle ?? undefined,
  thumbnail: row.thumbnail ?? undefined,
  filters: {
    prices: JSON.parse(row.prices) as PriceRecord[],
    rating: row.rating ?? undefined,
    numberOfReviews: row.number_of_reviews ?? undefined,
    maxDuvivoVavod: row.max_camper_spots ?? undefined,
  },
});

/** A town on a border is stored with both countries. It becomes one place with several ids. */
const processItemsWithoutSitecode = (rows: readonly SuggestionRow[]): SearchItem[] => {
  const places = new Map<string, SuggestionRow[]>();
  for (const row of rows) {
    const place = JSON.stringify([row.title, toLocation(row)]);
    places.set(place, [...(places.get(place) ?? []), row]);
  }
  return [...places.values()].map((rowsOfPlace) => ({
    id: rowsOfPlace[0].id,
    name: rowsOfPlace[0].title,
    location: toLocation(rowsOfPlace[0]),
    permalink: '',
    type: rowsOfPlace[0].type,
    ...(rowsOfPlace.length > 1 && {multipleLocationsIds: rowsOfPlace.map(({id}) => id)}),
  }));
};

/** Without a position, both coordinates are 0. */
const toLocation = ({latitude: lat, longitude: lon}: SuggestionRow) =>
  lat && lon ? {lat, lon} : {lat: 0, lon: 0};
