import {createAddressBook} from './addresses';
import {contactOf} from './contacts';
import {countries} from './countries';
import {readRows} from './data';
import {facilitiesOf} from './facilities';
import {distanceInKm, landscapeAt} from './landscapes';
import {siteOverrides} from './specialSites';
import type {Site} from './model';
import {nameSite} from './names';
import type {Places} from './places';
import {pricesOf} from './prices';
import {randomInteger, random} from './random';
import {ratingOf, reviewCountOf} from './ratings';
import {chooseSiteKind, siteKinds} from './siteKinds';
import {day, type SiteKind, type SiteContext, type Surroundings} from './siteContext';
import {bookingDetailsOf} from './bookingDetails';
import {languageOf} from './words';

const firstSiteId = 1000;

export const buildSites = (places: Places, now: number): SiteContext[] => {
  const countryByCode = new Map(countries.map((country) => [country.code, country]));
  const writeAddress = createAddressBook(places);
  return readRows('sites.tsv').map(([town, lat, lon, water], index) => {
    const id = firstSiteId + index;
    const city = places.cities[Number(town)]!;
    const point = {lat: Number(lat), lon: Number(lon)};
    const around: Surroundings = {
      ...point,
      water: (water || undefined) as Surroundings['water'],
      landscape: landscapeAt(point),
      country: countryByCode.get(city.countryCode)!,
      city,
      distance: distanceInKm(point, city),
      language: languageOf(places.regionCode(city.parentIds[0]!)),
    };
    const siteKind = chooseSiteKind(id, around);
    const address = writeAddress(id, city, around.language);
    return {...around, siteKind, site: createSite(id, index, siteKind, around, address, now)};
  });
};

const createSite = (
  id: number,
  index: number,
  siteKind: SiteKind,
  around: Surroundings,
  address: Site['address'],
  now: number,
): Site => {
  const {city, country} = around;
  const name = nameSite(id, {...around, siteKind, town: city.localName});
  const created = now - randomInteger(40, 4000, id, 'created') * day;
  const prices = pricesOf(id, siteKind, around);
  const reviewCount = reviewCountOf(id, (now - created) / day);
  const site: Site = {
    id,
    // Never equal to any `id`, so that code which confuses the two finds nothing.
    sitecode: 10_007 + ((index * 7919) % 89_989),
    uuid: uuid(id),
    lat: around.lat,
    lon: around.lon,
    name,
    type: siteKinds[siteKind].type,
    status: statusOf(id, reviewCount, (now - created) / day),
    cityId: city.id,
    regionIds: [city.parentIds[0]!],
    countryId: city.parentIds[1]!,
    address,
    contact: contactOf(id, siteKind, name, country.code, city.localName),
    rating: ratingOf(id, reviewCount),
    reviewCount,
    ...facilitiesOf(id, siteKind, name, around, prices),
    prices,
    ...bookingDetailsOf(id, siteKind),
    createdAt: new Date(created).toISOString(),
    modifiedAt: new Date(created + (now - created) * random(id, 'modified')).toISOString(),
  };
  return {...site, ...siteOverrides[id]};
};

/** New sites were added recently, imported ones come from a list. Most sites are active. */
const statusOf = (id: number, reviewCount: number, ageInDays: number): Site['status'] => {
  if (ageInDays < 90) return 'new';
  return reviewCount < 3 && random(id, 'imported') < 0.1 ? 'imported' : 'active';
};

const uuid = (id: number) => {
  const hex = [0, 1, 2, 3]
    .map((part) =>
      Math.floor(random(id, `uuid${part}`) * 0x1_0000_0000)
        .toString(16)
        .padStart(8, '0'),
    )
    .join('');
  return `${hex.slice(0, 8)}-${hex.slice(8, 12)}-4${hex.slice(13, 16)}-a${hex.slice(17, 20)}-${hex.slice(20)}`;
};
