import assert from 'node:assert/strict';
import {scenario} from './harness';
import {logIn} from './steps';

scenario(
  'a link to a page that needs an account opens it after signing in',
  {asksForConsent: true},
  async ({page, see, press}) => {
    await page.goto('/add_newlocation');
    await press('Continue');
    await press('Allow');
    await see('Create an account');
    await page.getByRole('button', {name: 'Close'}).click();
    // A later login still leads to the page of the link.
    await press('Account');
    await press('Log in');
    await see('Maybe later');
    await press('Log in');
    await logIn(page, 'anna');
    await see('Add a new location');
    await page.waitForURL('/add_newlocation');
    await page.getByRole('button', {name: 'Back'}).click();
    await see('Trip planner');
  },
);

const systems = [
  {os: 'android', provider: 'Google', known: 'Anna', stranger: 'Gina'},
  {os: 'ios', provider: 'Apple', known: 'Ben', stranger: 'Adam'},
] as const;

for (const {os, provider, known, stranger} of systems) {
  scenario(`${provider} signs in travellers who have an account`, {os}, async (phone) => {
    const {page, open, press, see, expectErrors} = phone;
    expectErrors(/status of 503/, /status of 409/);
    const accounts = page.frameLocator('dialog iframe');
    const choose = async (name: string) => {
      await press(`Continue with ${provider}`);
      await accounts.getByText(name, {exact: true}).click();
    };
    await open();
    await press('Account');
    await press('Log in');
    await choose('Cancel');
    await see('Maybe later');
    // Going back closes only the list of accounts.
    await press(`Continue with ${provider}`);
    await accounts.getByText(known, {exact: true}).waitFor();
    await page.goBack();
    await page.locator('dialog').waitFor({state: 'detached'});
    await see('Maybe later');

    await choose(stranger);
    await see('Your screen name');
    await page.goBack();

    const check = '/test/operations/postApiV1ValidateUser';
    await page.request.put(check, {data: {status: 503, times: 1}});
    await choose(known);
    await see('Something went wrong. Please try again later.', 'Maybe later');

    await choose(known);
    await press('Account');
    await page.getByText(`${known}OnTour`).or(page.getByText('Log out')).first().waitFor();
    assert.equal(await page.getByText('Maybe later').count(), 0);
  });
}
