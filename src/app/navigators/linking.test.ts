import {linking} from './linking';

test.each([
  ['the start page', 'tabbarNavigator', {name: 'mainSearchPage'}, '/'],
  ['a tab', 'tabbarNavigator', {name: 'journeysNavigator'}, '/journeys'],
  [
    'a page with parameters',
    'authNavigator',
    {name: 'accountCreateSuccessScreen', params: {password: 'secret', details: {}}},
    '/authNavigator/accountCreateSuccessScreen',
  ],
])('the address of %s', (_, navigator, page, address) => {
  const state = {routes: [{name: navigator, state: {routes: [page]}}]};
  expect(linking.getPathFromState!(state, linking.config as never)).toBe(address);
});
