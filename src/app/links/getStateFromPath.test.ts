import {findFocusedRoute} from '@react-navigation/native';
import {Environment, set} from '@/core/configRegistry';
import {getStateFromPath} from './getStateFromPath';
import {parseUrlParams} from './parseUrlParams';
import {rewrites} from './rewrites';

beforeAll(() => set('WEBSITE_BASE_URL', 'https://www.tarvio.example'));
afterEach(() => set('ENVIRONMENT', Environment.TEST));

const site = (params: object) => ({name: 'poiDetailsLoadingScreen', params});
const place = (params: object) => ({
  name: 'destinationLoadingScreen',
  params: {queryParams: {}, ...params},
});

test.each([
  ['/nl/12345', site({locale: 'nl', sitecode: '12345'})],
  ['/nl/a/b/c/12345/some-name?action=add_review', site({sitecode: '12345', action: 'add_review'})],
  ['/nl/a/b/c/88/12345?action=', site({sitecode: '12345'})],
  ['/nl/a/b/c/some-name/0x10', site({sitecode: 'some-name'})],
  ['/de/deutschland/bayern', place({locale: 'de', country: 'deutschland', region: 'bayern'})],
  ['/de/d%C3%A4nemark?utm_source=mail&sort=price', place({country: 'dänemark'})],
  ['/pt/favourites?a=1&utm=2', place({country: 'favourites', queryParams: {a: '1', utm: '2'}})],
  ['/nl/blog', place({country: 'blog'})],
  ['/nl/%zz?a=%zz', place({country: '%zz', queryParams: {a: '%zz'}})],
  ['/nl/12345#:~:text=quiet', site({sitecode: '12345'})],
  ['/de/deutschland?sort=price#map', place({queryParams: {sort: 'price'}})],
])('opens the URL %s of the website as %j', (link, route) => {
  expect(getStateFromPath(link)).toMatchObject({routes: [route]});
});

const free = {'filters.poiType': 'camperplace', 'filters.price': '0-0'};
const best = {'filters.poiType': 'camping', 'filters.rating': '4.5'};
const none = {};

test.each([
  ['nl/gratis-camperplaatsen-nederland', 'nederland', free],
  ['/en/best-campsites-france?utm_source=mail&a=1', 'france', best],
  ['/es/mejores-campings-espana', 'espana', best],
  ['/en/best-campsites-france/', 'best-campsites-france', none],
  ['/nl/best-campsites-france', 'best-campsites-france', none],
])('opens the landing page %s as %s with the filters %j', (link, country, queryParams) => {
  expect(getStateFromPath(link)?.routes[0].params).toMatchObject({
    country,
    region: undefined,
    queryParams,
  });
});

test.each([
  ['nl/blog/five-lakes?a=1', 'https://www.tarvio.example/nl/blog/five-lakes?a=1'],
  ['/en/content/help/faq#prices', 'https://www.tarvio.example/en/content/help/faq#prices'],
  [
    'partnerURL/https:/partner.example/a?b=c&fullscreen=1',
    'https://partner.example/a?b=c&fullscreen=1',
  ],
  ['webView/https%3A%2F%2Fpartner.example', 'https://partner.example'],
  ['webView/https%3A/partner.example/a', 'https://partner.example/a'],
  ['webView/https://partner.example?next=a%26b#c', 'https://partner.example?next=a%26b#c'],
  ['webView/https://partner.example/%zz', 'https://partner.example/%zz'],
])('opens %s in a web view', (link, url) => {
  const route = findFocusedRoute(getStateFromPath(link)!);
  expect(route).toMatchObject({name: 'webViewScreen', params: {url}});
});

test('has a unique URL for each landing page', () => {
  expect(new Set(rewrites.map(({source}) => source)).size).toBe(112);
});

test.each([
  [
    'en/e2e-login?email=a%40b.example&password=x%26y',
    'e2eLoginScreen',
    {email: 'a@b.example', password: 'x&y'},
  ],
  ['/nl/e2e-logout', 'e2eLogoutScreen', undefined],
])('opens the test link %s, but not in production builds', (link, screen, params) => {
  const page = {name: 'authNavigator', params: {screen, params}};
  const signIn = {routes: [{name: 'tabbarNavigator'}, page]};
  expect(getStateFromPath(link)).toEqual(signIn);
  set('ENVIRONMENT', Environment.PRODUCTION);
  expect(getStateFromPath(link)).not.toEqual(signIn);
});

test.each([
  ['resetPassword&oobCode=a%20b', {screen: 'newPasswordScreen', params: {oobCode: 'a b'}}],
  ['resetPassword', {screen: 'resetPasswordEnterEmailScreen'}],
  ['verifyEmail&oobCode=a%20b', undefined],
])('unwraps a password link with the mode %s', (mode, params) => {
  const inner = encodeURIComponent(`https://x.example/?mode=${mode}`);
  expect(getStateFromPath(`/?link=${inner}`)?.routes.at(-1)?.params).toEqual(params);
});

test.each([
  ['reviews/1009?selectedReviewIndex=abc', {poiId: '1009'}],
  ['/save-to-list/81278?favListIds=abc&sitecode=7', {sitecode: '81278'}],
  ['/filters?filters=abc', undefined],
  ['/journeys?countries=FR#list', {countries: 'FR'}],
  ['/journeys?countries=FR&countries=DE&tags', {countries: 'DE', tags: undefined}],
  ['/?lat=52&lat=53', {lat: '53'}],
])('passes only text parameters of %s to its page', (link, params) => {
  expect(findFocusedRoute(getStateFromPath(link)!)?.params).toEqual(params);
});

test.each(['poiBooking/success', 'nl/poiBooking/success'])(
  'opens the payment result for %s',
  (link) => {
    const route = findFocusedRoute(getStateFromPath(link)!);
    expect(route).toMatchObject({name: 'poiBookingResult', params: {status: 'success'}});
  },
);

test.each(['/appNavigator/12345', '/nl', 'webView/', '/nl/a/b/c/%2e%2e', '/nl/../12345', '/%zz'])(
  'finds no page for %s',
  (link) => {
    expect(getStateFromPath(link)).toBeUndefined();
  },
);

test('opens a shared list on top of the own lists', () => {
  const {routes} = getStateFromPath('it/users/anna/lists/summer')!.routes[0].state!.routes[0]
    .state!;
  expect(routes).toMatchObject([
    {name: 'favouritesScreen'},
    {name: 'sharedFavoriteListScreen', params: {slug: 'summer'}},
  ]);
});

test.each([
  ['?a=1&a=2', {a: '2'}],
  ['?flag&x=1', {'flag&x': '1'}],
  ['?a=1#frag&b=2', {a: '1', b: '2'}],
  ['/x?a=x%20y+z&b=%zz&c=', {a: 'x y+z', b: '%zz', c: ''}],
  ['a=1', {}],
])('reads the parameters of %s', (link, params) => {
  expect(parseUrlParams(link)).toEqual(params);
});

test('reads a very long link without blocking the app', () => {
  const start = performance.now();
  expect(getStateFromPath(`/nl/12345?${'&'.repeat(100_000)}`)).toMatchObject({
    routes: [{params: {locale: 'nl'}}],
  });
  // Parsing takes a few milliseconds. With a time that grows with the square of the length, it
  // would take many seconds.
  expect(performance.now() - start).toBeLessThan(2000);
});

test.each([
  ['/', 'tabbarNavigator', undefined],
  ['/find?filters.rating=3.5&lat=52.1', 'rootSearchPage', {'filters.rating': '3.5', lat: '52.1'}],
  ['/de/search?sort=price', 'rootSearchPage', {sort: 'price'}],
  ['/filters', 'filterScreen', undefined],
  ['/join/details', 'createAccountScreen', undefined],
  ['/auth/action', 'resetPasswordEnterEmailScreen', undefined],
  ['/auth/action?mode=resetPassword&oobCode=a', 'newPasswordScreen', {oobCode: 'a'}],
  ['/fr/profile', 'profileScreen', undefined],
  ['/nl/account/bookings', 'accountScreen', {action: 'bookings'}],
  ['/en/blog/join/details', 'webViewScreen', {url: expect.stringMatching('/blog/join/details$')}],
  ['/users/Jan%20%26%20Marie', 'publicProfileScreen', {username: 'Jan & Marie'}],
])('opens the link %s', (url, name, params) => {
  const state = getStateFromPath(url)!;
  expect(state.routes[0].name).toBe('tabbarNavigator');
  expect(findFocusedRoute(state)).toMatchObject(params ? {name, params} : {name});
});

test('does not read a path with two slashes at its start as another host', () => {
  const state = getStateFromPath('//evil.example/users/anna');
  expect(state).toBeUndefined();
  const page = getStateFromPath('//users/anna')!;
  expect(findFocusedRoute(page)?.path).toBe('/users/anna');
});
