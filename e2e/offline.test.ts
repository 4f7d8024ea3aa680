import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {specialSites} from '../backend/world/specialSites';
import {scenario, visibleText} from './harness';
import {openOfflineLocations, pressButton} from './steps';

scenario('a downloaded country works offline in every tab', {}, async (phone) => {
  const {page, see, expectErrors} = phone;
  const databases: string[] = [];
  page.on('request', (request) => request.url().endsWith('.wasm') && databases.push(request.url()));
  // After a failed request, the app looks for the site on the phone.
  expectErrors(/ERR_INTERNET_DISCONNECTED/);
  await page.route(SITE_REQUESTS, (route) => route.abort('internetdisconnected'));
  await page.goto(`/en/${specialSites.free}`);
  await see('Try again');
  await pressButton(page, 'Back');
  await openOfflineLocations(phone);
  await switchOf(page, false).waitFor();
  assert.deepEqual(databases, [], 'loads no database before a country is downloaded');
  await switchOf(page, false).click();
  await switchOf(page, true).waitFor();

  // Only one tab can open the database. The other tab queries it through the first one, and opens
  // it when the first one closes.
  const tab = await page.context().newPage();
  const pressThere = (text: string) => visibleText(tab, text).click();
  await tab.goto('/');
  await tab.getByRole('button', {name: 'Map view'}).click();
  await tab.context().setOffline(true);
  await pressThere('Offline');
  await pressThere('Switch');
  await pressThere('Search');
  await tab.getByRole('textbox').filter({visible: true}).fill('Ando');
  await visibleText(tab, 'Andorra').waitFor();
  await page.close();
  await pressThere('Andorra');
  await tab.waitForFunction(MAP_HAS_TILES);
  await pressThere('List');
  await tab.locator('img[src^="blob:"]').first().waitFor();
});

const SITE_REQUESTS = /\/v1\/(location|pois)\//;

const switchOf = (page: Page, isOn: boolean) =>
  page.getByRole('switch', {name: 'Andorra', checked: isOn});

/** Without the country's tiles the map is almost empty: a data URL of some 10,000 characters. */
const MAP_HAS_TILES = `new Promise((resolve) => {
  const {map} = document.querySelector('[data-testid=map]');
  map.once('render', () => resolve(map.getCanvas().toDataURL().length > 50_000));
  map.triggerRepaint();
})`;
