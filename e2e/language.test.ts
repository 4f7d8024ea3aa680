import assert from 'node:assert/strict';
import {scenario} from './harness';
import {openDevelopmentPage} from './steps';

const DUTCH_TABS = ['Zoeken', 'Reizen', 'Routeplanner', 'Favorieten', 'Account'];

scenario('a language holds at once, everywhere and after a restart', {}, async (phone) => {
  const {page, open, see, press} = phone;
  await open();
  await openDevelopmentPage(phone);
  await see('The app-open counter is at 0.');
  await page.evaluate(() => Object.assign(window, {isSamePage: true}));
  await press('Dutch');
  await see('Nederlands');
  await page.getByRole('button', {name: 'Terug'}).click();
  await see(...DUTCH_TABS);
  assert.ok(await page.evaluate(() => 'isSamePage' in window));

  await open();
  await press('Misschien later');
  await see(...DUTCH_TABS);
  await openDevelopmentPage(phone);
  await see('The app-open counter is at 1.');
});
