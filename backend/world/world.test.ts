import {specialSites} from './specialSites';
import {locales, type Site} from './model';
import {buildWorld} from './world';

const today = new Date('2026-07-14T09:30:00Z');
const world = buildWorld(today);

it('is the same at every start on the same day', () => {
  const sameWorld = buildWorld(new Date('2026-07-14T22:10:00Z'));
  const isOther = (site: Site, index: number) =>
    JSON.stringify(site) !== JSON.stringify(world.sites[index]);
  expect(sameWorld.sites.filter(isOther)).toEqual([]);
  const site = world.siteBySitecode(specialSites.manyReviews)!;
  expect(sameWorld.reviewsOf(site)).toEqual(world.reviewsOf(site));
  expect(sameWorld.photosOf(site)).toEqual(world.photosOf(site));
});

it('has 5,239 sites in 35 countries, each in places that exist', () => {
  expect(world.sites).toHaveLength(5239);
  expect(new Set(world.sites.map(({countryId}) => countryId)).size).toBe(35);
  expect(new Set(world.sites.map(({sitecode}) => sitecode)).size).toBe(5239);
  const typesAround = (site: Site) =>
    [site.cityId, ...site.regionIds, site.countryId].map((id) => world.placeById(id)?.type).join();
  expect(new Set(world.sites.map(typesAround))).toEqual(new Set(['city,region,country']));
  expect(
    world.places.filter(({parentIds}) => !parentIds.every((id) => world.placeById(id))),
  ).toEqual([]);
});

it('writes texts without gaps for every site and language', () => {
  const gap = /\b(undefined|null|NaN)\b|[{}]| {2}/;
  const written = world.sites.map((site) => ({site: site.name, ...world.describe(site)}));
  expect(written.filter((texts) => locales.some((locale) => gap.test(texts[locale])))).toEqual([]);
});

it('has ratings that match the reviews, which all have dates in the past', () => {
  for (const site of world.sites.filter(({id}) => id % 20 === 0)) {
    const reviews = world.reviewsOf(site);
    const sum = reviews.reduce((stars, {rating}) => stars + rating, 0);
    expect(reviews).toHaveLength(site.reviewCount);
    expect(site.rating).toBeCloseTo(reviews.length && sum / reviews.length, 0.9);
    const dates = reviews.flatMap(({createdAt, reply}) => [createdAt, reply?.createdAt ?? '']);
    expect(dates.filter((date) => date > today.toISOString())).toEqual([]);
  }
});

const expectations: Record<keyof typeof specialSites, (site: Site) => unknown> = {
  bookableWithUnits: (site) => site.bookingSystem === 'TRAVEL_BASE' && world.rentalUnitsOf(site)[0],
  bookableAtBexora: ({bookingSystem}) => bookingSystem === 'BEXORA',
  bookableOnRequest: ({bookingSystem}) => bookingSystem === 'BOOKING_REQUEST',
  bookableAtCampspace: (site) => site.bookingSystem === 'CAMPSPACE' && site.type === 'microcamping',
  swissFrancs: paidIn('CHF'),
  pounds: paidIn('GBP'),
  swedishKronor: paidIn('SEK'),
  norwegianKroner: paidIn('NOK'),
  danishKroner: paidIn('DKK'),
  zloty: paidIn('PLN'),
  koruna: paidIn('CZK'),
  free: ({prices}) => prices[0]?.total === 0,
  priceUnknown: ({prices}) => prices[0]?.total === null,
  pricesAndSeasonUnknown: ({prices}) => !prices.length,
  openInSummer: ({prices}) => prices.length === 1 && prices[0]!.from === '04-01',
  openOverNewYear: ({prices}) => prices.length === 1 && prices[0]!.from > prices[0]!.to,
  twoSeasons: ({prices}) => prices.length === 2 && prices[0]!.total !== prices[1]!.total,
  fourSeasons: ({prices}) => prices.length === 4,
  spotsNeverCounted: ({limits}) => limits.spots === 999,
  spotsNotGiven: ({limits}) => limits.spots === null,
  noOvernightStay: (site) => site.type === 'serviceplace' && site.limits.stay === 0,
  shortStay: (site) => site.type === 'serviceplace' && site.limits.stay,
  sameSpotAsNoOvernightStay: ({lat, lon}) => {
    const other = world.siteBySitecode(specialSites.noOvernightStay)!;
    return lat === other.lat && lon === other.lon;
  },
  newlyAdded: ({status}) => status === 'new',
  imported: ({status}) => status === 'imported',
  withoutPhotos: (site) => !world.photosOf(site).length,
  withFilmOnYouTube: (site) => world.photosOf(site).some(({videoType}) => videoType === 'youtube'),
  withoutReviews: ({reviewCount}) => !reviewCount,
  withHostButWithoutReviews: (site) => world.hostById(site.hostId!) && !site.reviewCount,
  manyReviews: ({reviewCount}) => reviewCount > 150,
  nameOf80Characters: ({name}) => name.length === 80,
  inFirstList: ({subscription}) => subscription === 'premium',
  inSharedList: ({countryId}) => isCountry(countryId, 'FR'),
  bookableInAndorra: ({bookingSystem, countryId}) =>
    bookingSystem === 'BEXORA' && isCountry(countryId, 'AD'),
  nearTribergFalls: ({lat, lon}) => Math.hypot(lat - 48.13, lon - 8.23) < 0.2,
};

function isCountry(id: number, code: string) {
  return world.placeById(id)?.countryCode === code;
}

function paidIn(currency: string) {
  return ({prices}: Site) => prices[0]!.total! > 0 && prices[0]!.currency === currency;
}

it.each(Object.entries(expectations))(
  'has a site for the special case %s',
  (name, isAsExpected) => {
    const site = world.siteBySitecode(specialSites[name as keyof typeof specialSites]);
    expect(site && isAsExpected(site)).toBeTruthy();
  },
);
