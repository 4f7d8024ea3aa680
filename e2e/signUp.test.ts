import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {scenario, type Phone} from './harness';
import {pressButton, type} from './steps';

const PASSWORD = 'Camper-2030';

scenario('signing up by e-mail works after every possible error', {}, async (phone) => {
  const {page, press, see, expectErrors} = phone;
  expectErrors(
    /ERR_FAILED/,
    /status of 503/,
    /status of 409/,
    /ERR_INCOMPLETE/,
    /Error on createUser/,
  );
  await openSignInPrompt(phone);
  await press('Create an account');
  await type(page, 'E-mail address', 'anna@tarvio.example');
  await page.getByRole('link', {name: 'privacy policy'}).press('Enter');
  await see('Privacy policy');
  await page.goBack();
  await page.getByRole('checkbox').click();
  await page.request.put('/test/operations/postApiV1ValidateUser', {
    data: {status: 503, times: 1},
  });
  await press('Continue');
  await see('Something went wrong. Please try again later.');
  await page.route(/validateUser/, (route) => route.abort(), {times: 1});
  await press('Continue');
  await see('This is not available offline. Please connect to the internet and try again.');
  await press('Continue');
  await see('There’s already an account with this e-mail address. You can log in with it.');
  await type(page, 'E-mail address', 'marit@gmial.com');
  await press('Continue');
  await see('Did you mean marit@gmail.com? If so, please correct your address.');
  await type(page, 'E-mail address', 'marit@gmail.com');
  await press('Continue');

  await type(page, 'Screen name', 'AnnaOnTour');
  await type(page, 'Password', PASSWORD);
  await type(page, 'Repeat password', PASSWORD);
  await pressButton(page, 'Create account');
  await see('Another traveller already has this name. Try a different one.');
  await type(page, 'Screen name', 'marit '); // Keyboards add the space.
  await loseResponseOnce(page);
  await pressButton(page, 'Create account');
  await see('That didn’t work');
  await page.goBack();
  await type(page, 'Password', 'Camper-2031');
  await type(page, 'Repeat password', 'Camper-2031');
  await pressButton(page, 'Create account');
  await see('Your account is ready, with the first password you chose. Log in and off you go.');
  await page.goBack();
  await press('Continue');
  await see('Welcome to Tarvio');
  await press('Log in');
  await see('marit', 'Log out');

  assert.equal(await countCreations(page), 1);
  assert.ok(!(await page.evaluate(() => JSON.stringify(history.state))).includes(PASSWORD));
});

scenario(
  'signing up with Google asks for a screen name and creates one account',
  {},
  async (phone) => {
    const {page, press, see, expectErrors} = phone;
    expectErrors(
      /ERR_INCOMPLETE/,
      /status of 500/,
      /status of 409/,
      /Error on createUser/,
      /login flow/,
      /app:: error/,
    );
    await openSignInPrompt(phone);
    await press('Continue with Google');
    await page.frameLocator('dialog iframe').getByText('Gina').click();
    await type(page, 'Screen name', 'gina on tour');
    await pressButton(page, 'Create account');
    await see('Leave out the spaces, for example: anna_on_the_road');
    await type(page, 'Screen name', 'gina_on_tour');
    await loseResponseOnce(page);
    await pressButton(page, 'Create account');
    await press('Try again');
    await page.request.put('/test/operations/postV1CreateCustomToken', {
      data: {status: 500, times: 1},
    });
    await pressButton(page, 'Create account');
    await press('Try again');
    await pressButton(page, 'Create account');
    await see('gina_on_tour', 'Log out');
    assert.equal(await countCreations(page), 1);
  },
);

const openSignInPrompt = async ({open, press}: Phone) => {
  await open();
  await press('Account');
  await press('Log in');
};

/** The backend creates the account, but its response never reaches the app. */
const loseResponseOnce = (page: Page) =>
  page.request.put('/test/operations/postApiV1Users', {data: {isCutOff: true, times: 1}});

const countCreations = async (page: Page) => {
  const sent = await page.request.get('/test/requests?operation=postApiV1Users');
  return ((await sent.json()) as unknown[]).length;
};
