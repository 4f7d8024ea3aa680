import assert from 'node:assert/strict';
import type {Page, Request} from 'playwright-core';
import {scenario, type Phone} from './harness';
import {openDevelopmentPage, readStorage} from './steps';

const VISITOR = 'Visitor: no e-mail';
const ANNA = 'Account: anna@tarvio.example';
const BEN = 'Account: ben@tarvio.example';

scenario(
  'the traveller stays signed in until the logout, which removes all data of the account',
  {},
  async (phone) => {
    const {page, press, see} = phone;
    await start(phone);
    await see(VISITOR);
    await press('Anna');
    await see(ANNA);
    await start(phone);
    await see(ANNA);
    const renewed = page.waitForResponse(/create-custom-token/);
    await press('Renew');
    await renewed;
    await see(ANNA);
    assert.match(await readStorage(page), /anna/i);

    const request = page.waitForRequest(/services\/api-v2\/v1\/me/);
    await press('Log out');
    await see(VISITOR);
    await request;
    assert.doesNotMatch(await readStorage(page), /anna/i);

    const tokenClaims = collectTokenClaims(page);
    const shown = await watchTexts(page);
    await press('Ben');
    await see(BEN);
    await start(phone);
    await see(BEN);
    assert.doesNotMatch(shown(), /anna@/i);
    assert.match(tokenClaims(), /ben/i);
    assert.doesNotMatch(tokenClaims(), /anna/i);
  },
);

scenario('two requests with an expired token renew it once', {}, async (phone) => {
  const {page, press, see} = phone;
  await page.clock.install();
  await start(phone);
  await press('Anna');
  await see(ANNA);
  const renewals: string[] = [];
  const profiles: (string | undefined)[] = [];
  page.on('request', (request) => {
    if (request.url().includes('securetoken')) renewals.push(request.url());
    if (request.url().endsWith('/v1/me')) profiles.push(request.headers().authorization);
  });
  await page.clock.fastForward('59:45');
  await page.getByRole('button', {name: 'Fetch profile'}).evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await page.waitForResponse(/\/v1\/me$/);
  await see(ANNA);
  assert.equal(renewals.length, 1);
  assert.ok(profiles.length > 1);
  assert.equal(new Set(profiles).size, 1);
});

scenario(
  'after a logout without a network, a new anonymous user is signed in when the network returns',
  {},
  async (phone) => {
    const {page, press, see, expectErrors} = phone;
    expectErrors(/ERR_INTERNET_DISCONNECTED/, /login flow/);
    await start(phone);
    const merged = page.waitForResponse(/customerio\/merge/);
    await press('Anna');
    await see(ANNA);
    await merged;
    await page.context().setOffline(true);
    const failed = page.waitForEvent('console', (message) => message.text().includes('login flow'));
    await press('Log out');
    await see('Nobody: no e-mail');
    await failed;
    assert.doesNotMatch(await readStorage(page), /anna/i);

    const tokenClaims = collectTokenClaims(page);
    await page.context().setOffline(false);
    await see(VISITOR);
    assert.doesNotMatch(tokenClaims(), /anna/i);
  },
);

scenario('the response to a sign-in is ignored after a logout', {}, async (phone) => {
  const {page, press, see, holdBack, expectErrors} = phone;
  expectErrors(/login flow/);
  await start(phone);
  await see(VISITOR);
  const answerSignIn = holdBack('postV1CreateCustomToken');
  const request = page.waitForRequest(/create-custom-token/);
  const response = page.waitForResponse(/create-custom-token/);
  await press('Anna');
  await request;
  await press('Log out');
  await see('The user has logged out meanwhile');
  answerSignIn();
  await response;
  await page.waitForTimeout(500);
  await phone.open();
  await press('Maybe later');
  await openDevelopmentPage(phone);
  await see(VISITOR);
  assert.doesNotMatch(await readStorage(page), /anna/i);
});

const start = async (phone: Phone) => {
  await phone.open();
  await openDevelopmentPage(phone);
};

/** Collects the claims of all tokens in later requests: in headers, URLs and bodies. */
const collectTokenClaims = (page: Page) => {
  const claims: string[] = [];
  page.on('request', (request: Request) => {
    const text = JSON.stringify(request.headers()) + request.url() + (request.postData() ?? '');
    for (const [, body] of text.matchAll(/eyJ[\w-]+\.(eyJ[\w-]+)\./g)) {
      claims.push(Buffer.from(body, 'base64url').toString());
    }
  });
  return () => claims.join('\n');
};

/** Records every text that appears, however briefly, until the page reloads. */
const watchTexts = async (page: Page) => {
  const texts: string[] = [];
  await page.exposeFunction('keepText', (text: string) => texts.push(text));
  await page.evaluate(() => {
    const {keepText} = globalThis as unknown as {keepText: (text: string) => void};
    new MutationObserver(() => keepText(document.body.innerText)).observe(document.body, {
      subtree: true,
      childList: true,
      characterData: true,
    });
  });
  return () => texts.join('\n');
};
