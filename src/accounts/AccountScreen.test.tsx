import {openApp} from '@/app/testApp';
import {set} from '@/core/configRegistry';
import {WebPage} from '@/platform/webPage';
import {AccountScreen} from './AccountScreen';

test.each([
  ['no page', undefined, '/personal'],
  ['a page', 'motorhome', '/motorhome'],
  ['an empty text', '', '/'],
  ['more than a page', '../profile?x=1#y', '/..%2Fprofile%3Fx%3D1%23y'],
  ['the folder above', '..', '/personal'],
])('a link that names %s stays among the account pages', async (_, action, path) => {
  set('ACCOUNT_URL', 'https://tarvio.example/embed/account');
  await openApp({accountScreen: AccountScreen}, {params: {action}, locale: 'de'});
  const {url} = jest.mocked(WebPage).mock.lastCall![0];
  expect(url).toBe(`https://tarvio.example/embed/account${path}?lang=de`);
});
