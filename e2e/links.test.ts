import assert from 'node:assert/strict';
import {permalinkOf} from '../backend/search/names';
import {specialSites} from '../backend/world/specialSites';
import {world} from '../backend/world/world';
import {scenario} from './harness';

const site = world.siteBySitecode(specialSites.free)!;

scenario(
  'a link to a country still works after the consent prompt',
  {asksForConsent: true},
  async (phone) => {
    const {page, press, see} = phone;
    const link = '/nl/gratis-camperplaatsen-nederland';
    const destinationResponse = page.waitForResponse(/destination/);
    await page.goto(link);
    await destinationResponse;
    await see('Continue');
    await page.reload();
    await press('Continue');
    await press('Allow');
    await see('Filters · 2');
    assert.equal(new URL(page.url()).pathname, link);
  },
);

scenario(
  'the website’s link of a site opens the site in the app',
  {asksForConsent: true},
  async (phone) => {
    const {page, press, see} = phone;
    await page.goto(`/services/website/en${permalinkOf(site, 'en')}`);
    await press('Continue');
    await press('Allow');
    await see(site.name, 'Suggest a change');
  },
);

scenario('an article of the website opens in the app', {}, async ({page}) => {
  await page.goto('/en/blog/five-lakes');
  await page.frameLocator('iframe').getByRole('heading', {name: 'Article'}).waitFor();
});

scenario('an invalid link opens the search', {}, async ({page, see, expectErrors}) => {
  expectErrors(/404/, /redirectToDestination/);
  await page.goto('/nl/%zz/..%2fadmin?a=%zz');
  await see('We can’t find this location.', 'Filters');
});
