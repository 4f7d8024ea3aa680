import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {scenario} from './harness';
import {pressButton, type} from './steps';

const BEN = 'ben@tarvio.example';

scenario('a traveller resets a forgotten password', {}, async ({page, see, expectErrors}) => {
  expectErrors(/ERR_FAILED/, /status of 400/, /invalid-credential/);
  await page.goto('/reset-password');
  await type(page, 'E-mail address', 'nobody@tarvio.example');
  await pressButton(page, 'Reset password');
  await see('We don’t know this e-mail address. Check the spelling or create an account.');
  await type(page, 'E-mail address', BEN);
  await pressButton(page, 'Reset password');
  await see('Check your inbox');

  await page.goto(`/auth/action?mode=resetPassword&oobCode=${await readCode(page)}`);
  await see('Choose a new password for your account.');
  assert.equal(new URL(page.url()).search, '');
  await type(page, 'Password', 'Camper-2031');
  await type(page, 'Repeat password', 'Camper-2031');
  await page.route(/accounts:resetPassword/, (route) => route.abort(), {times: 1});
  await pressButton(page, 'Reset password');
  await see('This is not available offline. Please connect to the internet and try again.');
  await pressButton(page, 'Reset password');
  await see('Your password has changed');
  await pressButton(page, 'Log in');

  await type(page, 'E-mail address', BEN);
  await type(page, 'Password', 'Camper-2030');
  await pressButton(page, 'Log in');
  await see('E-mail address or password isn’t right. Please try again.');
  await type(page, 'Password', 'Camper-2031');
  await pressButton(page, 'Log in');
  await see('Trip planner');
  assert.doesNotMatch(page.url(), /login/);
});

scenario(
  'a reload drops the reset code, and the page offers to send a new link',
  {},
  async ({page, see}) => {
    await page.goto('/auth/action?mode=resetPassword&oobCode=any');
    await see('Choose a new password for your account.');
    await page.reload();
    await see('Enter your e-mail address and we’ll send you a link to choose a new password.');
  },
);

/** The code from the newest password e-mail, which the backend stores instead of sending it. */
const readCode = async (page: Page) => {
  const {oobCodes} = await (await page.request.get('/test/oobCodes')).json();
  return (oobCodes as {oobCode: string}[]).at(-1)!.oobCode;
};
