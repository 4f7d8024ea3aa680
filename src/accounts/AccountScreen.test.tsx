import {act} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {updateUser} from '@/core/auth';
import {set} from '@/core/configRegistry';
import {WebPage} from '@/platform/webPage';
import {AccountScreen} from './AccountScreen';

test.each([
  ['no action', undefined, '/personal'],
  ['an action', 'motorhome', '/motorhome'],
  ['an empty action', '', '/'],
  ['a path as its action', '../profile?x=1#y', '/..%2Fprofile%3Fx%3D1%23y'],
  ['two dots as its action', '..', '/personal'],
])('opens only account pages for a link with %s', async (_, action, path) => {
  set('ACCOUNT_URL', 'https://tarvio.example/embed/account');
  await openApp({accountScreen: AccountScreen}, {params: {action}, locale: 'de'});
  const {url} = jest.mocked(WebPage).mock.lastCall![0];
  expect(url).toBe(`https://tarvio.example/embed/account${path}?lang=de`);
});

it('waits for the token, because the page would ask for a sign-in without it', async () => {
  const {store} = await openApp({accountScreen: AccountScreen});
  jest.mocked(WebPage).mockClear();
  const ben = {uid: 'ben', isAnonymous: false, email: null, displayName: null};
  act(() => void store.dispatch(updateUser(ben)));
  expect(WebPage).not.toHaveBeenCalled();
});
