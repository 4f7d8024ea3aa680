import {findFocusedRoute, getStateFromPath} from '@react-navigation/native';
import {linking} from './linking';

test.each([
  ['the start page', 'mainSearchPage', {name: 'rootSearchPage', params: {lat: 52}}, '/'],
  ['a tab', 'tabbarNavigator', {name: 'journeysNavigator'}, '/journeys'],
  [
    'a page with parameters',
    'authNavigator',
    {name: 'accountCreateSuccessScreen', params: {password: 'secret', details: {}}},
    '/accountCreateSuccessScreen',
  ],
])('the address of %s', (_, navigator, page, address) => {
  const inner = {name: navigator, state: {routes: [page]}};
  const isInTab = navigator === 'mainSearchPage';
  const routes = isInTab ? [{name: 'tabbarNavigator', state: {routes: [inner]}}] : [inner];
  expect(linking.getPathFromState!({routes}, linking.config as never)).toBe(address);
});

test.each([
  ['/', 'rootSearchPage', undefined],
  ['/find?filters.rating=3.5&lat=52.1', 'rootSearchPage', {'filters.rating': '3.5', lat: '52.1'}],
  ['/de/search?sort=price', 'rootSearchPage', {sort: 'price'}],
  ['/filters', 'filtersNavigator', undefined],
  ['/fr/profile', 'profileScreen', undefined],
  ['/nl/account/bookings', 'accountScreen', {action: 'bookings'}],
  ['/users/Jan%20%26%20Marie', 'publicProfileScreen', {username: 'Jan & Marie'}],
])('the link %s', (address, name, params) => {
  const state = getStateFromPath(address, linking.config as never)!;
  expect(findFocusedRoute(state)).toMatchObject(params ? {name, params} : {name});
});
