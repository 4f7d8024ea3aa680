import assert from 'node:assert/strict';
import {specialSites} from '../backend/world/specialSites';
import {scenario} from './harness';
import {logIn, tapTwice, type} from './steps';

scenario('a visitor reviews a site, and signs in on the way', {}, async (phone) => {
  const {page, see, press, expectErrors} = phone;
  await page.goto(`/en/${specialSites.withoutReviews}`);
  await see('No reviews yet');
  await press('Add a review');
  await press('Log in');
  await logIn(page, 'anna');

  await see('What did you think of this location?');
  await page.getByRole('radio').nth(3).click();
  await type(page, 'Your review', 'Swans at breakfast');
  expectErrors(/Failed to fetch|ERR_/);
  await page.context().setOffline(true);
  await press('Post review');
  await press('Try again');
  await page.context().setOffline(false);
  await tapTwice(page, page.getByRole('button', {name: 'Post review'}));
  await see('Review posted');
  await press('Done');
  await see('1 review', 'Swans at breakfast');
  const sent = await page.request.get('/test/requests?operation=postV1Review');
  assert.equal(((await sent.json()) as unknown[]).length, 1);
});
