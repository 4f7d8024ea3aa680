import {findFocusedRoute} from '@react-navigation/native';
import {getPathFromState} from './getPathFromState';
import {getStateFromPath} from './getStateFromPath';

test.each([
  ['the start page', 'mainSearchPage', {name: 'rootSearchPage', params: {lat: 52}}, '/'],
  ['a tab', 'tabbarNavigator', {name: 'rootAccountScreen'}, '/menu'],
  [
    'the filters',
    'mainSearchPage',
    {name: 'filtersNavigator', state: {routes: [{name: 'filterScreen'}]}},
    '/filters',
  ],
  [
    'a page with parameters',
    'authNavigator',
    {name: 'accountCreateSuccessScreen', params: {password: 'secret', details: {}}},
    '/accountCreateSuccessScreen',
  ],
  [
    'a site that is still loading',
    'tabbarNavigator',
    {name: 'poiDetailsScreen', params: {sitecode: '12345', source: 'list'}},
    '/en/12345',
  ],
  [
    'a site',
    'tabbarNavigator',
    {name: 'poiDetailsScreen', params: {sitecode: '12345', pageUrl: '/nl/nederland/zeist/12345/a'}},
    '/nl/nederland/zeist/12345/a',
  ],
  [
    'a page that asks for an account first',
    'tabbarNavigator',
    {name: 'onboardingScreen', params: {pageUrl: '/nl/account/bookings'}},
    '/nl/account/bookings',
  ],
  [
    'a country that was opened by a link',
    'mainSearchPage',
    {name: 'rootSearchPage', params: {name: 'France', pageUrl: '/en/france?sort=price'}},
    '/en/france?sort=price',
  ],
  [
    'a web page, without its query',
    'appNavigator',
    {name: 'webViewScreen', params: {url: 'https://partner.example/pay?email=anna'}},
    '/webView/https:%2F%2Fpartner.example%2Fpay',
  ],
  [
    'a booking page, with only the stay of its query',
    'appNavigator',
    {
      name: 'webViewScreen',
      params: {url: 'https://book.example/1?email=anna&amountAdults=2&arrivalDate=2027-07-01#top'},
    },
    '/webView/https:%2F%2Fbook.example%2F1%3FamountAdults=2&arrivalDate=2027-07-01',
  ],
])('shows the right URL for %s', (_, navigator, page, url) => {
  const inner = {name: navigator, state: {routes: [page]}};
  const isInTab = navigator === 'mainSearchPage';
  const routes = isInTab ? [{name: 'tabbarNavigator', state: {routes: [inner]}}] : [inner];
  expect(getPathFromState({routes})).toBe(url);
});

test('shows the URL of the camper route for its days and sights', () => {
  const pages = [
    {name: 'routesScreen'},
    {name: 'routeDetailScreen', params: {routeId: 7}},
    {name: 'sightDetailScreen', params: {sight: {id: 3}}},
  ];
  const state = {routes: [{name: 'routesNavigator', state: {routes: pages}}]};
  const url = getPathFromState(state);
  expect(url).toBe('/routes/7');
  expect(findFocusedRoute(getStateFromPath(url)!)).toEqual(
    expect.objectContaining({name: 'routeDetailsLoadingScreen', params: {routeId: '7'}}),
  );
});

const journey = {name: 'journeyDetailsScreen', params: {permalink: 'Anna/journeys/loire-12'}};

test.each([
  ['a journey', [journey], '/users/Anna/journeys/loire-12'],
  [
    'the editor of a journey',
    [journey, {name: 'editJourneyScreen'}],
    '/users/Anna/journeys/loire-12',
  ],
  [
    'a new journey',
    [{name: 'createJourneyScreen'}, {name: 'createJourneyDetailsScreen'}],
    '/journeys/create',
  ],
  ['the filters', [{name: 'journeysOverviewFiltersScreen'}], '/journeys?countries=FR'],
])('shows a URL that a reload can open for %s', (_, pages, url) => {
  const overview = {name: 'journeysOverviewScreen', path: '/journeys?countries=FR'};
  const tab = {name: 'journeysNavigator', state: {routes: [overview, ...pages]}};
  const state = {routes: [{name: 'tabbarNavigator', state: {routes: [tab]}}]};
  expect(getPathFromState(state)).toBe(url);
});

test.each([
  ['/find?filters.rating=3.5&lat=52.1', {name: 'privacyPermissionRequestScreen'}],
  ['/users/Anna', {name: 'appNavigator', state: {routes: [{name: 'pushPermissionRequestScreen'}]}}],
])('keeps the URL of the page below a permission screen: %s', (url, question) => {
  const page = getStateFromPath(url)!;
  const state = {routes: [...page.routes, question]};
  expect(getPathFromState(state)).toBe(url);
});

test.each([
  ['a page', [{name: 'poiBookingScreen', params: {sitecode: '12345'}}], [], '/pitches/12345'],
  [
    'a page in its own navigator',
    [{name: 'reviewsModalScreen', params: {poiId: 7}}],
    [
      {
        name: 'addReviewNavigator',
        state: {routes: [{name: 'addReviewScreen', params: {poiId: 7}}]},
      },
    ],
    '/add-review/7',
  ],
])('keeps the URL of %s below a permission screen', (_, pages, beside, url) => {
  const question = {name: 'pushPermissionRequestScreen'};
  const app = {name: 'appNavigator', state: {index: beside.length, routes: [...beside, question]}};
  const routes = [{name: 'tabbarNavigator'}, ...pages, app];
  const state = {index: routes.length - 1, routes};
  expect(getPathFromState(state)).toBe(url);
});
