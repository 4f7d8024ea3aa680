import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {scenario} from './harness';
import {openDevelopmentPage} from './steps';

const PUSH_QUESTION = 'Shall we keep you posted?';

for (const os of ['android', 'ios'] as const) {
  scenario(`on ${os}, who refuses is not measured`, {os, isAsked: true}, async (phone) => {
    const {page, open, press} = phone;
    await open();
    await press('Continue');
    assert.deepEqual(await measured(page), []);
    await press('Don’t allow');
    await press('Journeys');
    await open();
    await press('Maybe later');
    await press('Journeys');
    await statusIsRead(page, 2);
    const switchedOff = 'setEnabled {"on":false}';
    assert.deepEqual(await measured(page), [switchedOff, switchedOff]);
  });
}

scenario('who agrees is measured from then on', {isAsked: true}, async ({open, page, press}) => {
  await open();
  await press('Continue');
  await press('Allow');
  await press('Account');
  const screens = ['rootSearchPage', 'rootAccountScreen'];
  await soon(async () =>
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
  scenario(`the first question gives back ${text}`, {isAsked: true}, async (phone) => {
    const {page, see, press} = phone;
    await page.goto(link);
    await see('Continue');
    const question = await page.evaluate(() => history.state.id);
    await page.goBack();
    // Nobody can leave the consent screen: the app navigates forward to it again.
    await page.waitForFunction((id) => history.state.id === id, question);
    await page.reload();
    await press('Continue');
    await press('Allow');
    await see(text);
    assert.ok(page.url().endsWith(link));
  });
}

scenario('a phone that keeps nothing locks nobody out', {isAsked: true}, async (phone) => {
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
  assert.deepEqual(await measured(page), []);
});

scenario('the third start asks about messages, and no later one', {}, async (phone) => {
  const {page, open, see, press} = phone;
  await open();
  await statusIsRead(page, 1);
  await open();
  await statusIsRead(page, 2);
  await open();
  await see(PUSH_QUESTION);
  await answer(page, 'messaging/askPush', {pushStatus: 'granted'});
  await answer(page, 'messaging/pushStatus', {pushStatus: 'granted'});
  await press('Continue');
  await see('Trip planner');
  const params = {permissionStatus: 'granted', isAnonymous: true};
  await soon(async () =>
    assert.deepEqual((await callsTo(page, 'analytics/logEvent')).at(-1), {
      name: 'push_consent_status',
      params,
    }),
  );

  await open();
  await statusIsRead(page, 5);
  await see('Trip planner');
  assert.ok(await page.getByText(PUSH_QUESTION).isHidden());
});

scenario('who closes the browser’s question is not asked again', {}, async (phone) => {
  const {page, open, press} = phone;
  await page.addInitScript(() => {
    const closed = {permission: 'default', requestPermission: async () => 'default'};
    Object.defineProperty(window, 'Notification', {value: closed});
  });
  await open();
  await statusIsRead(page, 1);
  await open();
  await statusIsRead(page, 2);
  await open();
  await press('Continue');
  const question = page.getByText(PUSH_QUESTION);
  await question.waitFor({state: 'hidden'});
  await open();
  await statusIsRead(page, 5);
  assert.ok(await question.isHidden());
});

scenario('a message in the app can ask too', {}, async ({page, open, see, press}) => {
  await open();
  await statusIsRead(page, 1);
  const inAppAction = {name: 'ask_push_permission', value: ''};
  await answer(page, 'messaging/screen', {inAppAction}, 1);
  await press('Journeys');
  await see(PUSH_QUESTION);
});

scenario('an old version has to be updated first', {isAsked: true}, async (phone) => {
  const {page, open, see} = phone;
  await answer(page, 'remoteConfig/fetchAndActivate', {flags: {minimalAppVersion: '99.0.0'}});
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
  await soon(async () => assert.equal((await callsTo(page, 'email/click/7')).length, 1));
});

/** The app reads the push permission at each start, and after each answer to the push prompt. */
const statusIsRead = (page: Page, times: number) =>
  soon(async () => assert.equal((await callsTo(page, 'messaging/pushStatus')).length, times));

type Call = {service: string; call: string; params?: Record<string, unknown>};

/** All calls of the app to outside services (analytics, messaging, …), in their order. */
const readCalls = async (page: Page): Promise<Call[]> =>
  (await page.request.get('/services/outside/calls')).json();

const callsTo = async (page: Page, name: string) =>
  (await readCalls(page))
    .filter(({service, call}) => `${service}/${call}` === name)
    .map(({params}) => params);

const measured = async (page: Page) =>
  (await readCalls(page))
    .filter(({service}) => service === 'analytics' || service === 'attribution')
    .map(({call, params}) => `${call} ${JSON.stringify(params)}`);

const answer = (page: Page, call: string, body: object, times?: number) =>
  page.request.put(`/test/operations/${call}`, {data: {body, times}});

/** Repeats a check until it passes, for some seconds at most. */
const soon = async (check: () => Promise<void>, tries = 50): Promise<void> => {
  try {
    await check();
  } catch (error) {
    if (!tries) throw error;
    await new Promise((resolve) => setTimeout(resolve, 100));
    await soon(check, tries - 1);
  }
};
