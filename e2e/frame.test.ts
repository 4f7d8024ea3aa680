import assert from 'node:assert/strict';
import {scenario} from './harness';

scenario('a wide window shows the app as wide as a phone', {}, async ({page, open}) => {
  await page.setViewportSize({width: 1280, height: 900});
  await open();
  const phone = page.frameLocator('iframe');
  await phone.getByText('Trip planner').waitFor();
  assert.equal(await phone.locator('body').evaluate(() => window.innerWidth), 390);
});

scenario('an iPhone can be played', {os: 'ios'}, async ({page, open, see}) => {
  await open();
  await see('Trip planner');
  assert.equal(await page.locator('html').getAttribute('data-os'), 'ios');
});
