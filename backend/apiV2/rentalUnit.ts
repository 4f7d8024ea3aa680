import type {RentalUnitResponse} from '@/api/apiV2/types.gen';
import type {Locale, RentalUnit, Site} from '../world/model';
import {toAbsoluteUrl} from './media';

/** Without a price, which depends on the stay. */
export const toRentalUnit = (
  unit: RentalUnit,
  site: Site,
  locale: Locale,
  origin: string,
): RentalUnitResponse => {
  const has = (type: string) => site.amenities.some((amenity) => amenity.type === type);
  const src = toAbsoluteUrl(unit.photo, origin);
  return {
    id: unit.id,
    name: unit.names[locale],
    tagline: unit.names[locale],
    mainImage: {src, srcSet: `${src}?width=600 600w, ${src}?width=1200 1200w`, ratio: 1.5},
    listImage: {src, ratio: 1.5},
    bookingsURL: `${origin}/services/website/${locale}/book/${site.sitecode}/${unit.id}`,
    minOccupancy: unit.minGuests,
    maxOccupancy: unit.maxGuests,
    sizeInSquareMeter: unit.squareMetres,
    type: unit.type,
    petsAllowed: unit.petsAllowed,
    cancellationInsuranceAvailable: false,
    contentsInsuranceAvailable: false,
    amountToilets: unit.type === 'HOME' ? 1 : 0,
    attributes: {
      location: [],
      campingFacilities: [],
      general: [],
      sharedFacilities: [
        ...(has('playground') ? [shared.playground[locale]] : []),
        ...(has('internet') ? [shared.internet[locale]] : []),
      ],
    },
  };
};

const facility = (handle: string, names: Record<Locale, string>) =>
  Object.fromEntries(
    Object.entries(names).map(([locale, name]) => [locale, {handle, name}]),
  ) as Record<Locale, {handle: string; name: string}>;

const shared = {
  playground: facility('children-s-play-area', {
    nl: 'Speeltuin',
    en: 'Play area',
    de: 'Spielplatz',
    fr: 'Aire de jeux',
    es: 'Zona de juegos',
    it: 'Area giochi',
  }),
  internet: facility('wifi-shared', {
    nl: 'Wifi',
    en: 'Wi-Fi',
    de: 'WLAN',
    fr: 'Wi-Fi',
    es: 'Wifi',
    it: 'Wi-Fi',
  }),
};
