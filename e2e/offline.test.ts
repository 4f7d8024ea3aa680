import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {scenario, visibleText} from './harness';
import {openOfflineLocations} from './steps';

scenario('a downloaded country works offline in every tab', {}, async (phone) => {
  const {page, open} = phone;
  const databases: string[] = [];
  page.on('request', (request) => request.url().endsWith('.wasm') && databases.push(request.url()));
  await open();
  await openOfflineLocations(phone);
  await switchOf(page, false).waitFor();
  assert.deepEqual(databases, [], 'loads no database to find no country');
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

const switchOf = (page: Page, isOn: boolean) =>
  page.getByRole('switch', {name: 'Andorra', checked: isOn});

/** Without the country's tiles the map is almost empty: a data URL of some 10,000 characters. */
const MAP_HAS_TILES = `new Promise((resolve) => {
  const {map} = document.querySelector('[data-testid=map]');
  map.once('render', () => resolve(map.getCanvas().toDataURL().length > 50_000));
  map.triggerRepaint();
})`;
