/** @jest-environment node */
import * as apiV1 from '../src/api/apiV1';
import * as apiV2 from '../src/api/apiV2';
import {createTestBackend} from './testBackend';
import type {Site} from './world/model';
import {world} from './world/world';

const {fetch, authHeadersOf} = createTestBackend();
apiV1.client.setConfig({baseUrl: 'http://mock-backend/services/api-v1', fetch});
apiV2.client.setConfig({baseUrl: 'http://mock-backend/services/api-v2', fetch});
const headers = {...authHeadersOf('somebody'), 'Accept-Language': 'fr'};

/** One site for each way in which sites differ. Responses that break the contract fail the test. */
const kinds = [
  ...new Map(
    world.sites
      .slice(0, 1000)
      .map((site) => [
        [site.bookingSystem, site.type, site.status, site.hostId === undefined].join(),
        site,
      ]),
  ).values(),
  world.sites.find((site) => !world.photosOf(site).length)!,
  world.sites.find(({prices}) => !prices.length)!,
];

it('returns every kind of site in both APIs', async () => {
  for (const {id, sitecode, name} of kinds) {
    const query = {sitecode: `${sitecode}`};
    const {data: location} = await apiV2.getV1LocationsQuery({headers, query});
    const path = {id: Number(location!.poiId)};
    const {data: poi} = await apiV1.getApiV1PoisById({path, query: {locale: 'fr'}});
    expect(poi).toMatchObject({id, sitecode, name, description: location!.description});
    expect(location!.metaData!.isBookable).toBe(location!.bookingSystem !== 'NONE');
    expect(poi!.prices).toHaveLength(location!.prices.length);
    // The host's portrait is no picture of the place.
    expect(location!.photos!.items.map(({displayType}) => displayType)).not.toContain('about_us');

    const {data: reviews} = await apiV2.getV1LocationsReviews({headers, query: {poi_id: `${id}`}});
    const {data: page} = await apiV1.getApiV1PoisByIdReviews({headers, path});
    expect(page).toMatchObject({totalItems: reviews!.metaData.count, itemsPerPage: 5});
    expect((await apiV1.getApiV1PoisByIdPhotos({headers, path})).response.status).toBe(200);
  }
});

it('finds a review and its reply by their ids', async () => {
  const reviews = world.sites.slice(0, 50).flatMap((site) => world.reviewsOf(site));
  const {id, texts, reply} = reviews.find((review) => review.reply)!;
  const {data: review} = await apiV1.getApiV1ReviewsById({headers, path: {id}});
  expect(review).toMatchObject({text: texts.fr, replyId: reply!.id});
  const {data: old} = await apiV1.getApiV1ReviewsById({headers, path: {id: reply!.id}});
  expect(old).toMatchObject({id: reply!.id, text: reply!.texts.fr});
  const path = {reviewId: reply!.id};
  const {data} = await apiV2.getV1ReviewsReplyByReviewId({headers, path});
  expect(data).toMatchObject({id: reply!.id, text: reply!.texts.fr});
});

it('uses the codes and dates of each API', async () => {
  const site = find(({amenities, prices}) => {
    const isFree = amenities.some((each) => each.type === 'water' && each.priceStatus === 'free');
    return isFree && prices.some(({from, to}) => from > to);
  });
  const {data: location} = await apiV2.getV1LocationsQuery({
    headers,
    query: {poi_id: `${site.id}`},
  });
  const {data: poi} = await apiV1.getApiV1PoisById({path: {id: site.id}});
  expect(location!.amenities).toContainEqual({type: 'water', priceStatus: 'free'});
  expect(poi!.amenities).toContainEqual({name: 'water', priceStatus: 'unpaid'});
  const winter = site.prices.findIndex(({from, to}) => from > to);
  const {startDate, endDate} = poi!.prices![winter];
  expect(startDate < endDate).toBe(true);
  expect(location!.prices[winter]).toMatchObject({startDate, endDate});
});

describe('a stay', () => {
  const pitch = (id: string, perNight: number, maxGuests: number, petsAllowed: number) => ({
    id,
    names: {nl: id, en: id, de: id, fr: id, es: id, it: id},
    type: 'CAMPER_SPOT' as const,
    minGuests: 1,
    maxGuests,
    squareMetres: 80,
    petsAllowed,
    perNight,
    photo: '/pictures/landscapes/1.jpg',
  });
  const summerSite = find(({prices}) => prices.length === 1 && prices[0].to === '10-31');
  const path = {siteCode: `${summerSite.sitecode}`};

  beforeAll(() => {
    const units = [pitch('small', 20, 2, 0), pitch('large', 30, 6, 2)];
    jest.spyOn(world, 'rentalUnitsOf').mockReturnValue(units);
  });
  afterAll(() => jest.restoreAllMocks());

  it.each([
    ['of three nights for two people', '07-20', '07-23', 2, 0, [60, 90], 20],
    ['with a dog', '07-20', '07-23', 2, 1, [undefined, 90], 30],
    ['of a family of four', '07-20', '07-23', 4, 0, [undefined, 114], 38],
    ['while the small unit is booked', '07-11', '07-14', 2, 0, [undefined, 90], 30],
    [
      'of more people than any unit has room for',
      '07-20',
      '07-23',
      12,
      0,
      [undefined, undefined],
      null,
    ],
    ['that ends after the season', '10-30', '11-03', 2, 0, [], null],
  ])('%s', async (_, from, to, persons, pets, totals, lowest) => {
    const query = {startDate: `2030-${from}`, endDate: `2030-${to}`, persons, pets};
    const {data: units} = await apiV2.getV1RentalUnitsBySiteCode({headers, path, query});
    expect(units!.map(({pricing}) => pricing?.totalPrice)).toEqual(totals);
    const {data: prices} = await apiV2.getV1LocationsPrices({
      headers,
      query: {...query, sitecode: path.siteCode},
    });
    expect(prices!.rentalUnitLowestPrice).toBe(lowest);
  });
});

function find(isWanted: (site: Site) => boolean) {
  const site = world.sites.find(isWanted);
  if (!site) throw new Error('There is no such site');
  return site;
}
