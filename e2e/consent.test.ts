import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {scenario} from './harness';
import {openDevelopmentPage} from './steps';

const PUSH_QUESTION = 'Shall we keep you posted?';

for (const os of ['android', 'ios'] as const) {
  scenario(
    `on ${os}, no analytics are sent without consent`,
    {os, asksForConsent: true},
    async (phone) => {
      const {page, open, press} = phone;
      await open();
      await press('Continue');
      assert.deepEqual(await readAnalyticsCalls(page), []);
      await press('Don’t allow');
      await press('Journeys');
      await open();
      await press('Maybe later');
      await press('Journeys');
      await waitForPushStatusReads(page, 2);
      const switchedOff = 'setEnabled {"on":false}';
      assert.deepEqual(await readAnalyticsCalls(page), [switchedOff, switchedOff]);
    },
  );
}

scenario('analytics start after consent', {asksForConsent: true}, async ({open, page, press}) => {
  await open();
  await press('Continue');
  await press('Allow');
  await press('Account');
  const screens = ['rootSearchPage', 'rootAccountScreen'];
  await retry(async () =>
    assert.deepEqual(
      await callsTo(page, 'analytics/logScreenView'),
      screens.map((name) => ({name})),
    ),
  );
});

for (const [link, text] of [
  ['/find?filters.rating=3.5', 'Filters · 1'],
  ['/users/AnnaOnTour', '@AnnaOnTour'],
]) {
  scenario(
    `the consent prompt returns to the linked page with ${text}`,
    {asksForConsent: true},
    async (phone) => {
      const {page, see, press} = phone;
      await page.goto(link);
      await see('Continue');
      const consentPageId = await page.evaluate(() => history.state.id);
      await page.goBack();
      // Nobody can leave the consent screen: the app navigates forward to it again.
      await page.waitForFunction((id) => history.state.id === id, consentPageId);
      await page.reload();
      await press('Continue');
      await press('Allow');
      await see(text);
      assert.ok(page.url().endsWith(link));
    },
  );
}

scenario('the app works if the browser’s storage fails', {asksForConsent: true}, async (phone) => {
  const {page, open, see, press, expectErrors} = phone;
  expectErrors(/app:configs/, /app:i18n/, /privacy/, /Broken storage/);
  await page.addInitScript(() => {
    Storage.prototype.getItem = Storage.prototype.setItem = () => {
      throw new Error('Broken storage');
    };
  });
  await open();
  await press('Continue');
  await press('Allow');
  await openDevelopmentPage(phone);
  await press('Dutch');
  await see('Nederlands');
  assert.deepEqual(await readAnalyticsCalls(page), []);
});

scenario('only the third start asks for permission to send push messages', {}, async (phone) => {
  const {page, open, see, press} = phone;
  await open();
  await waitForPushStatusReads(page, 1);
  await open();
  await waitForPushStatusReads(page, 2);
  await open();
  await see(PUSH_QUESTION);
  await setResponse(page, 'messaging/askPush', {pushStatus: 'granted'});
  await setResponse(page, 'messaging/pushStatus', {pushStatus: 'granted'});
  await press('Continue');
  await see('Trip planner');
  const params = {permissionStatus: 'granted', isAnonymous: true};
  await retry(async () =>
    assert.deepEqual((await callsTo(page, 'analytics/logEvent')).at(-1), {
      name: 'push_consent_status',
      params,
    }),
  );

  await open();
  await waitForPushStatusReads(page, 5);
  await see('Trip planner');
  assert.ok(await page.getByText(PUSH_QUESTION).isHidden());
});

scenario(
  'the app doesn’t ask for push messages again after the browser’s prompt was closed',
  {},
  async (phone) => {
    const {page, open, press} = phone;
    await page.addInitScript(() => {
      const closed = {permission: 'default', requestPermission: async () => 'default'};
      Object.defineProperty(window, 'Notification', {value: closed});
    });
    await open();
    await waitForPushStatusReads(page, 1);
    await open();
    await waitForPushStatusReads(page, 2);
    await open();
    await press('Continue');
    const prompt = page.getByText(PUSH_QUESTION);
    await prompt.waitFor({state: 'hidden'});
    await open();
    await waitForPushStatusReads(page, 5);
    assert.ok(await prompt.isHidden());
  },
);

scenario(
  'an in-app message can ask for permission to send push messages',
  {},
  async ({page, open, see, press}) => {
    await open();
    await waitForPushStatusReads(page, 1);
    const inAppAction = {name: 'ask_push_permission', value: ''};
    await setResponse(page, 'messaging/screen', {inAppAction}, 1);
    await press('Journeys');
    await see(PUSH_QUESTION);
  },
);

scenario('an old version has to be updated first', {asksForConsent: true}, async (phone) => {
  const {page, open, see} = phone;
  await setResponse(page, 'remoteConfig/fetchAndActivate', {flags: {minimalAppVersion: '99.0.0'}});
  await open();
  await see('There’s a new version of Tarvio. Update the app to carry on.');
  await page.context().route(/play\.google/, (route) => route.fulfill({body: 'Store'}));
  const store = page.waitForEvent('popup');
  await page.getByRole('button', {name: 'Update now'}).click();
  await (await store).waitForURL(/details\?id=/);
  assert.ok(await page.getByText('Continue', {exact: true}).isHidden());
});

scenario('a link in an e-mail opens its page', {}, async ({page}) => {
  const target = 'https://www.youtube.com/tarvio';
  await page.route(target, (route) => route.fulfill({body: 'Five lakes in Sweden'}));
  await page.goto(`/?link_id=7&redirect_to=${encodeURIComponent(target)}`);
  await page.frameLocator('iframe').getByText('Five lakes in Sweden').waitFor();
  await retry(async () => assert.equal((await callsTo(page, 'email/click/7')).length, 1));
});

/** The app reads the push permission at each start, and after each answer to the push prompt. */
const waitForPushStatusReads = (page: Page, times: number) =>
  retry(async () => assert.equal((await callsTo(page, 'messaging/pushStatus')).length, times));

type Call = {service: string; call: string; params?: Record<string, unknown>};

/** All calls of the app to outside services (analytics, messaging, …), in their order. */
const readCalls = async (page: Page): Promise<Call[]> =>
  (await page.request.get('/services/external/calls')).json();

const callsTo = async (page: Page, name: string) =>
  (await readCalls(page))
    .filter(({service, call}) => `${service}/${call}` === name)
    .map(({params}) => params);

const readAnalyticsCalls = async (page: Page) =>
  (await readCalls(page))
    .filter(({service}) => service === 'analytics' || service === 'attribution')
    .map(({call, params}) => `${call} ${JSON.stringify(params)}`);

const setResponse = (page: Page, call: string, body: object, times?: number) =>
  page.request.put(`/test/operations/${call}`, {data: {body, times}});

/** Repeats a check until it passes, for some seconds at most. */
const retry = async (check: () => Promise<void>, tries = 50): Promise<void> => {
  try {
    await check();
  } catch (error) {
    if (!tries) throw error;
    await new Promise((resolve) => setTimeout(resolve, 100));
    await retry(check, tries - 1);
  }
};
