import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {scenario, visibleText} from './harness';
import {logIn, pressButton} from './steps';

scenario('a visitor signs in to see the sites along a trip', {}, async (phone) => {
  const {page, open, press, see} = phone;
  await open();
  await press('Trip planner');
  for (const [field, place] of [
    ['Where are you starting from?', 'Utrecht'],
    ['Where are you going?', 'Annecy'],
  ]) {
    await press(field);
    await page.getByPlaceholder('Search by place').fill(place);
    await press(place);
    await page.getByPlaceholder('Search by place').waitFor({state: 'detached'});
  }
  await press('Show my route');
  await press('Log in');
  await logIn(page, 'anna');

  await see('Utrecht - Annecy');
  const all = await readSummary(page);
  assert.ok(all.kilometres > 700 && all.kilometres < 1000, `${all.kilometres} km`);

  await pressButton(page, 'Filters');
  await press('Electricity');
  await press('Apply');
  await visibleText(page, 'Filters · 1').waitFor();
  await page.waitForFunction(
    (count) => !document.body.innerText.includes(` ${count} locations`),
    all.count,
  );
  const fewer = await readSummary(page);
  assert.ok(fewer.count < all.count, `${fewer.count} of ${all.count} sites`);

  // The form still has both places.
  await page.goBack();
  await see('Utrecht', 'Annecy', 'Show my route');
});

/** The numbers in the line below the title, once the sites are loaded. */
const readSummary = async (page: Page) => {
  const summary = page.getByText(/KM - [1-9]\d* locations/).filter({visible: true});
  const [kilometres, count] = (await summary.innerText()).match(/[\d.]+/g)!.map(Number);
  return {kilometres, count};
};
