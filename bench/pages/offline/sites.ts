import type {Poi} from '@/api/apiV1/types.gen';
import type {PackageRow} from '@/offline/tables';

export const country: PackageRow = {
  id: 1,
  lastUpdatedDate: '2030-06-01T12:00:00.000Z',
  name: 'Europe',
  usedSpace: 0,
  tilesDir: '/tiles/1',
  photosDir: '/photos/1',
  boundingBox: '-9,36,26,66,',
};

const SEASONS = 6;
const BATCH = 250;

/** Sites all over Europe with six prices each, the same at every call. */
export function* makeSites(count: number, texts: Partial<Poi> = {}, first = 0) {
  for (let start = 0; start < count; start += BATCH) {
    const length = Math.min(BATCH, count - start);
    yield Array.from({length}, (_, place) => makeSite(first + start + place, texts));
  }
}

/** Texts that make a site's record as long as a real one. */
export const longTexts = (): Partial<Poi> => {
  const text = 'First a glass in the courtyard, then a night among the vines. '.repeat(3);
  const review = {rating: 4, text, originalText: text, originalLocale: 'en'};
  return {
    description: text.repeat(2),
    reviews: Array.from({length: 10}, (_, id) => ({...review, id: `${id}`})),
  };
};

const makeSite = (index: number, texts: Partial<Poi>): Poi => {
  const any = (purpose: number) => (((index + 1) * (purpose * 2 + 1) * 7919) % 10_007) / 10_007;
  const prices = Array.from({length: SEASONS}, (_, season) => ({
    startDate: `1970-${twoDigits(season * 2 + 1)}-01`,
    endDate: `1970-${twoDigits(season * 2 + 2)}-28`,
    perNightPrice: Math.round(any(season) * 60),
    totalPrice: Math.round(any(season) * 64),
    currency: 'EUR',
  }));
  const poiType = any(10) < 0.3 ? 'camping' : 'camperplace';
  const properties = PROPERTIES.filter((_, place) => any(place + 20) < 0.5);
  return {
    ...texts,
    id: index + 1,
    sitecode: index + 10_000,
    name: `${WORDS[index % 10]} ${WORDS[Math.floor(any(11) * 10)]} ${index}`,
    subtitle: 'Montagne, Gironde, France',
    location: {lat: 36 + any(12) * 30, lon: -9 + any(13) * 35},
    countryId: 1,
    rating: Math.round(any(14) * 50) / 10,
    prices,
    filters: {poiType, properties, prices},
  };
};

const twoDigits = (month: number) => String(month).padStart(2, '0');

const WORDS = 'water view farm quiet lake forest village harbour pitch vineyard'.split(' ');
const PROPERTIES = ['water', 'electricity', 'toilet', 'shower', 'dogsAllowed'].map(
  (name) => `amenity.${name}`,
);
