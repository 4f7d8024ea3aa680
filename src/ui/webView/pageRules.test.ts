import {set} from '@/core/configRegistry';
import {getLinkTarget, isWebUrl, withToken} from './pageRules';

beforeAll(() => {
  set('WEBSITE_BASE_URL', 'https://www.tarvio.example');
  set('API_URL', 'https://api.tarvio.example:8443/v1');
});

test.each([
  ['a page of the website', 'https://www.tarvio.example/embed/profile?lang=nl', true],
  ['the website itself, in capitals', 'HTTPS://WWW.TARVIO.EXAMPLE', true],
  ['a service under its port', 'https://api.tarvio.example:8443/pay', true],
  ['the same host without encryption', 'http://www.tarvio.example/embed/profile', false],
  ['another port of the host', 'https://www.tarvio.example:8443/embed/profile', false],
  ['a host that begins the same', 'https://www.tarvio.example.evil.example/', false],
  ['our host as a user name', 'https://www.tarvio.example@evil.example/', false],
  ['a host that programs read in two ways', 'https://www.tarvio.example\\@evil.example/', false],
  ['a partner', 'https://partner.example/?from=https://www.tarvio.example/', false],
  ['a URL without a scheme', 'www.tarvio.example', false],
])('only our own pages get the token: %s', (_, url, isSent) => {
  const headers = {'X-Key': 'one', Authorization: 'of the caller'};
  expect(withToken(url, headers, undefined)).toEqual(headers);
  expect(withToken(url, headers, 'abc')).toEqual(
    isSent ? {'X-Key': 'one', Authorization: 'Bearer abc'} : headers,
  );
});

test.each([
  ['a page', 'https://partner.example/', 'here', 'here'],
  ['a page without encryption', 'http://partner.example/', 'here', 'here'],
  ['an empty page', 'about:blank', 'here', 'system'],
  ['a page made by a script', 'blob:https://partner.example/1', 'here', 'system'],
  ['a page inside a data URL', 'data:text/html,hello', 'here', 'system'],
  ['a payment redirect', 'https://hooks.stripe.com/redirect?secret=1', 'browser', 'browser'],
  ['another payment redirect', 'https://pm-redirects.stripe.com/a', 'browser', 'browser'],
  ['an app', 'intent://pay#Intent;scheme=bank;end', 'intent', 'intent'],
  ['an app, with a payment redirect', 'intent://hooks.stripe.com#Intent;end', 'intent', 'intent'],
  ['a mail', 'mailto:anna@tarvio.example', 'system', 'system'],
  ['a call', 'tel:+31201234567', 'system', 'system'],
  ['a URL in capitals', 'HTTPS://partner.example/', 'system', 'system'],
  ['a script', 'JavaScript:alert(1)', 'nowhere', 'nowhere'],
  ['a file', 'file:///data/user/0/app/databases/shared.db', 'nowhere', 'nowhere'],
])(
  'decides where a link in a frame or in the page itself opens: %s',
  (_, url, inFrame, inTopFrame) => {
    expect(getLinkTarget({url, isTopFrame: false})).toBe(inFrame);
    expect(getLinkTarget({url, isTopFrame: true})).toBe(inTopFrame);
  },
);

test.each([
  ['https://partner.example/', true],
  ['http://127.0.0.1:8080/', true],
  ['javascript:alert("http://")', false],
  ['file:///etc/hosts', false],
  ['intent://pay#Intent;scheme=https;end', false],
  [' https://partner.example/', false],
  ['', false],
])('"%s" can be opened by a deep link: %s', (url, isAccepted) => {
  expect(isWebUrl(url)).toBe(isAccepted);
});
