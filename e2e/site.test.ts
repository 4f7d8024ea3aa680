import assert from 'node:assert/strict';
import {permalinkOf} from '../backend/search/names';
import {specialSites} from '../backend/world/specialSites';
import {world} from '../backend/world/world';
import {scenario} from './harness';
import {pressButton} from './steps';

const site = world.siteBySitecode(specialSites.inFirstList)!;
const PAGE_URL = `/en${permalinkOf(site, 'en')}`;
const CHANGE = 'Suggest a change';

scenario('the page of a site works after going back, forward and reloading', {}, async (phone) => {
  const {page, open, press, see} = phone;
  await open();
  await press('List');
  await press(site.name);
  await see(CHANGE);
  await page.waitForURL(PAGE_URL);
  assert.equal(await page.title(), `${site.name} · Tarvio`);

  await page.goBack();
  await see('Filters', site.name);
  await page.goForward();
  await press(CHANGE);
  await see('Has something changed here?');
  await pressButton(page, 'Close');
  await see(CHANGE);

  await press('View all facilities');
  await see('Surroundings');
  await page.goBack();
  await see(CHANGE);
  await press('View all facilities');
  await pressButton(page, 'Close');
  await see(CHANGE);

  // A reload keeps nothing but the URL.
  await page.reload();
  await see(CHANGE);
  assert.ok(page.url().endsWith(PAGE_URL));

  // On a phone, Android itself asks for the navigation app. In a browser the app has to ask.
  await press('Navigate to the location');
  await see('Choose your navigation app', 'Waze');
});

scenario(
  'the keyboard focus moves into each page and layer, and back to its opener',
  {},
  async ({page, open, press}) => {
    const focus = page.locator(':focus');
    await open();
    await press('List');
    const card = page.getByRole('button', {name: site.name});
    await card.press('Enter');
    await page.getByRole('heading', {name: site.name}).and(focus).waitFor();
    await page.waitForURL(PAGE_URL);

    const facilities = page.getByRole('button', {name: 'View all facilities'});
    await facilities.press('Enter');
    await page.getByRole('dialog', {name: 'Facilities'}).locator(focus).waitFor();
    await page.keyboard.press('Escape');
    await facilities.and(focus).waitFor();

    const photos = page.getByRole('button', {name: /^Show all/});
    await photos.press('Enter');
    await page.getByRole('heading', {name: 'Photos'}).and(focus).waitFor();
    await page.goBack();
    await photos.and(focus).waitFor();

    await page.goBack();
    await card.and(focus).waitFor();
  },
);
