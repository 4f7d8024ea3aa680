/** @jest-environment node */
import {createCanvas, loadImage} from '@napi-rs/canvas';
import * as apiV1 from '../src/api/apiV1';
import * as apiV2 from '../src/api/apiV2';
import {formatDatetoString} from '../src/core/calendarDays';
import {partnerIdOf} from './apiV1/poi';
import {createTestBackend} from './testBackend';
import {specialSites} from './world/specialSites';
import {world} from './world/world';

const backend = createTestBackend();
const {fetch, authHeadersOf} = backend;
apiV1.client.setConfig({baseUrl: 'http://mock-backend/services/api-v1', fetch});
apiV2.client.setConfig({baseUrl: 'http://mock-backend/services/api-v2', fetch});

const signIn = async (call: string, body: object) => {
  const url = `http://mock-backend/identitytoolkit.googleapis.com/v1/accounts:${call}`;
  const response = await fetch(url, {method: 'POST', body: JSON.stringify(body)});
  const {idToken, error} = await response.json();
  if (error) throw new Error(error.message);
  return {Authorization: `Bearer ${idToken}`};
};

const password = 'Over-the-hills-7';
const mia = {
  emailAddress: 'mia@example.com',
  screenName: 'Mia',
  firstName: '',
  lastName: '',
  gender: null,
  language: 'fr',
  privacyStatement: true,
  password,
  confirmPassword: password,
};
const [site, other] = world.sites;

const codeOf = (error: unknown) => (error as apiV2.ErrorResponse).errors[0].code;

it('lets a traveller sign up, edit the profile, review a site and delete the account', async () => {
  const anonymous = await signIn('signUp', {});
  const {data: nobody} = await apiV2.getV1Me({headers: anonymous});
  expect(nobody).toMatchObject({username: '', email: ''});

  expect((await apiV1.postApiV1Users({body: mia})).response.status).toBe(201);
  const byPassword = await signIn('signInWithPassword', {email: mia.emailAddress, password});
  const {data: token} = await apiV2.postV1CreateCustomToken({headers: byPassword});
  const headers = await signIn('signInWithCustomToken', {token});
  expect(backend.signIn.verify(headers.Authorization.slice('Bearer '.length))).toMatchObject({
    roles: ['NORMAL'],
    userInformation: {displayName: 'Mia'},
  });

  const {data: changed} = await apiV2.patchV1Me({
    headers,
    body: {language: 'es', aboutMe: null, motorhomeLength: 6.4},
  });
  expect(changed).toMatchObject({
    username: 'Mia',
    personalData: {language: 'es', motorhome: {length: 6.4, category: 'UNKNOWN'}},
  });

  const review = {poiId: site.id, rating: 5, text: 'Quiet and clean', locale: 'en'};
  const before = await apiV2.getV1LocationsReviews({headers, query: {poi_id: `${site.id}`}});
  await apiV2.postV1Review({headers, body: review});
  const {error: tooSoon} = await apiV2.postV1Review({headers, body: review});
  const today = new Date().toISOString().slice(0, 10);
  expect(tooSoon).toMatchObject({errors: [{code: 6002, message: today}]});
  const after = await apiV2.getV1LocationsReviews({headers, query: {poi_id: `${site.id}`}});
  expect(after.data!.metaData.count).toBe(before.data!.metaData.count + 1);
  expect(after.data!.reviews[0]).toMatchObject({text: review.text, user: {displayName: 'Mia'}});

  expect((await apiV2.deleteV1Me({headers})).response.status).toBe(204);
  const {response} = await apiV2.getV1UsersByUsername({path: {username: 'Mia'}});
  expect(response.status).toBe(404);
  const {data: left} = await apiV2.getV1LocationsReviews({headers, query: {poi_id: `${site.id}`}});
  expect(left).toEqual(before.data);
  await expect(signIn('signInWithPassword', {email: mia.emailAddress, password})).rejects.toThrow(
    'INVALID_LOGIN_CREDENTIALS',
  );
});

describe('favourite lists', () => {
  const headers = authHeadersOf('collector');
  const getLists = async () => (await apiV2.getV1MeFavoritesLocationsLists({headers})).data!;
  const add = (body: apiV2.AddEditFavoriteListRequest) =>
    apiV2.postV1MeFavoritesLocationsLists({headers, body});
  const put = (siteCode: number, toAddTo: string[], toRemoveFrom: string[] = []) =>
    apiV2.postV1MeFavoritesLocationsLocationBySiteCode({
      headers,
      path: {siteCode: `${siteCode}`},
      body: {toAddTo, toRemoveFrom},
    });

  it('keep their locations in the order of adding and can be shared', async () => {
    const [mine] = await getLists();
    expect(mine).toMatchObject({type: 'my_favorites', count: 0});
    const {data: alps} = await add({name: 'Alps', description: 'High up'});
    await put(site.sitecode, [mine.id]);
    await put(other.sitecode, [alps!.id, mine.id]);
    await put(site.sitecode, [alps!.id], [mine.id]);
    expect((await getLists()).map(({siteCodes}) => siteCodes)).toEqual([
      [`${other.sitecode}`],
      [`${other.sitecode}`, `${site.sitecode}`],
    ]);

    const path = {listId: alps!.id};
    const {data} = await apiV2.patchV1MeFavoritesLocationsListsByListIdShare({headers, path});
    const slug = data!.shareableLink.split('/').at(-1)!;
    const {data: shared} = await apiV2.getV1UsersListsBySlug({path: {slug}});
    expect(shared).toMatchObject({name: 'Alps', sharedBy: {userId: 'collector'}});
    const {data: copy} = await add({name: 'Copy', sharedListId: shared!.id});
    expect(copy!.siteCodes).toEqual(shared!.siteCodes);
  });

  it('have a maximum number and length', async () => {
    const [{id}] = await getLists();
    for (const {sitecode} of world.sites.slice(10, 1010)) await put(sitecode, [id]);
    const last = await put(site.sitecode, [id]);
    expect(codeOf(last.error)).toBe(2002);

    expect(codeOf((await add({name: ' alps'})).error)).toBe(2003);
    expect(codeOf((await add({name: 'x'.repeat(61)})).error)).toBe(2005);
    let full;
    for (let year = 2000; !full; year++) full = (await add({name: `Summer ${year}`})).error;
    expect(codeOf(full)).toBe(2004);
    expect(await getLists()).toHaveLength(50);
  });
});

it('lists the stays that a traveller has booked on the web pages of the app', async () => {
  const {localId} = backend.signIn.addAccount({email: 'guest@example.com'});
  const headers = authHeadersOf(localId);
  const stay = {arrivalDate: '2027-07-05', departureDate: '2027-07-08'};
  const {data: units} = await apiV2.getV1RentalUnitsBySiteCode({
    headers,
    path: {siteCode: `${specialSites.bookableWithUnits}`},
    query: {startDate: stay.arrivalDate, endDate: stay.departureDate, persons: 2, pets: 0},
  });
  const {name, bookingsURL, pricing} = units!.find((unit) => unit.pricing)!;
  const party = {amountAdults: '2', amountChildren: '0', amountPets: '0'};
  const bookingPage = `${bookingsURL}?${new URLSearchParams({...stay, ...party})}`;
  await fetch(bookingPage, {method: 'POST'});

  const bexoraSite = world.siteBySitecode(specialSites.bookableAtBexora)!;
  const payer = new URLSearchParams({
    bexora_id: partnerIdOf(bexoraSite),
    email: 'guest@example.com',
  });
  const paymentPage = 'http://mock-backend/services/bexora/tarvio/locations/reserve';
  await fetch(`${paymentPage}?${payer}`, {method: 'POST'});

  const {data: bookings} = await apiV2.getV1Bookings({headers});
  expect(bookings).toMatchObject([
    {
      ...stay,
      rentalUnitName: expect.stringContaining(name!),
      formattedPrice: `€${pricing!.totalPrice}.00`,
    },
    {rentalUnitName: bexoraSite.name, arrivalDate: formatDatetoString(new Date())},
  ]);
});

it('shows the shared list of an invented traveller, whose sites exist', async () => {
  const {data} = await apiV2.getV1UsersListsBySlug({path: {slug: 'once-around-brittany'}});
  expect(data).toMatchObject({count: 6, sharedBy: {displayName: 'AnnaOnTour'}});
  const sites = data!.siteCodes.map((sitecode) => world.siteBySitecode(Number(sitecode)));
  expect(sites).not.toContain(undefined);
});

it('returns the profiles of reviewers, and 404 for unknown names', async () => {
  const [{by}] = world.reviewsOf(world.sites.find(({reviewCount}) => reviewCount)!);
  const {data} = await apiV2.getV1UsersByUsername({path: {username: by.name}});
  expect(data!.username).toBe(by.name);
  const {response} = await apiV2.getV1UsersByUsername({path: {username: 'Xyzzy'}});
  expect(response.status).toBe(404);
});

it('adds a photo to a location and serves it in any width', async () => {
  const headers = authHeadersOf('photographer');
  const content = (await createCanvas(900, 600).encode('png')).toString('base64');
  const path = {id: `${site.id}`};
  const posted = await apiV2.postV1LocationByIdPhoto({headers, path, body: {content}});
  expect(posted.response.status).toBe(204);
  const query = {sitecode: `${site.sitecode}`};
  const {data} = await apiV2.getV1LocationsQuery({headers, query});
  const {url} = data!.photos.items.at(-1)!;
  const small = await fetch(`${url}?width=300`);
  expect(await loadImage(await small.arrayBuffer())).toMatchObject({width: 300, height: 200});

  const text = {content: Buffer.from('no picture').toString('base64')};
  const refused = await apiV2.postV1LocationByIdPhoto({headers, path, body: text});
  expect(refused.response.status).toBe(400);
});

const anna = 'a1b50a5c-0a51-4c6e-9d3b-6f0c6a3e1001';
const annas = {listId: `${anna}-1`};
const headers = authHeadersOf('somebody');
const unsigned = {Authorization: 'Bearer abc.def.ghi'};
const anonymousToken = {
  Authorization: `Bearer ${backend.signIn.idToken({uid: 'x', provider: 'anonymous'})}`,
};
const newReview = {poiId: site.id, rating: 4, text: 'Fine', locale: 'en'};

it.each<[string, number, () => Promise<{response: Response}>]>([
  ['a profile without a token', 401, () => apiV2.getV1Me()],
  ['a profile with a forged token', 401, () => apiV2.getV1Me({headers: unsigned})],
  [
    "somebody else's list",
    403,
    () => apiV2.deleteV1MeFavoritesLocationsListsByListId({headers, path: annas}),
  ],
  [
    'an unknown list',
    404,
    () => apiV2.getV1MeFavoritesLocationsListsByListId({headers, path: {listId: 'none'}}),
  ],
  [
    'a merge into somebody else',
    403,
    () => apiV2.postV1CustomerioMerge({headers, body: {anonymousId: 'x', userId: anna}}),
  ],
  [
    'a merge of an account',
    403,
    () => apiV2.postV1CustomerioMerge({headers, body: {anonymousId: anna, userId: 'somebody'}}),
  ],
  [
    'an anonymous review',
    403,
    () => apiV2.postV1Review({headers: anonymousToken, body: newReview}),
  ],
  [
    'a custom token for an anonymous user',
    403,
    () => apiV2.postV1CreateCustomToken({headers: anonymousToken}),
  ],
  ['an unknown location', 404, () => apiV2.getV1LocationsQuery({headers, query: {poi_id: '1'}})],
  ['an unknown site', 404, () => apiV1.getApiV1PoisById({path: {id: 1}})],
  [
    'a taken e-mail address',
    409,
    () => apiV1.postApiV1ValidateUser({body: {emailAddress: 'Anna@tarvio.example'}}),
  ],
  ['a taken name', 409, () => apiV1.postApiV1ValidateUser({body: {screenName: 'annaontour'}})],
  [
    'a password repeated wrongly',
    400,
    () => apiV1.postApiV1Users({body: {...mia, confirmPassword: 'other'}}),
  ],
])('refuses %s with %i', async (_, status, call) => {
  expect((await call()).response.status).toBe(status);
});
