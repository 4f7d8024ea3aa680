import assert from 'node:assert/strict';
import {specialSites} from '../backend/world/specialSites';
import {world} from '../backend/world/world';
import {scenario} from './harness';
import {openDevelopmentPage, pressButton} from './steps';

const site = world.siteBySitecode(specialSites.inFirstList)!;

scenario('going back closes open layers first, and then leaves the page', {}, async (phone) => {
  const {page, open, press, see} = phone;
  const layers = page.locator('[aria-modal=true]');
  const openLayers = async () => {
    await press('Open the sheet');
    await press('Open a second sheet');
    await see('It stands above the first, and closes before it.');
  };
  const waitForLayers = async (count: number) => {
    await layers.nth(count).waitFor({state: 'detached'});
    assert.equal(await layers.count(), count);
  };

  await open();
  await openDevelopmentPage(phone);
  await press('Gallery');
  await press('Overlays');
  await openLayers();
  for (const count of [1, 0]) {
    await page.goBack();
    await waitForLayers(count);
  }

  // A layer that is closed in another way leaves no history entry that has to be passed.
  await openLayers();
  await page.keyboard.press('Escape');
  await waitForLayers(1);
  await page.goBack();
  await waitForLayers(0);

  // Nor does a layer that a reload has closed.
  await press('Open the sheet');
  await see('Line 1');
  await page.reload();
  await see('Layers');
  await page.goBack();
  await see('Web pages');
});

scenario('going back first closes what lies over the map', {}, async (phone) => {
  const {page, open, press, see} = phone;
  await open();
  await pressButton(page, 'Search');
  await page.getByPlaceholder('Search by place').fill(site.name);
  await press(site.name);
  const card = page.getByTestId('locationCard');
  await card.click();
  await see('Suggest a change');
  await page.goBack();

  await pressButton(page, 'Map view');
  await see('Satellite');
  await page.goBack();
  await page.getByText('Satellite').waitFor({state: 'detached'});
  await card.waitFor();
  await page.goBack();
  await card.waitFor({state: 'detached'});
  await see('Filters');
});

scenario('going back asks before it loses a new journey', {}, async (phone) => {
  const {page, open, press, see} = phone;
  await open();
  await openDevelopmentPage(phone);
  await press('Anna');
  await see('Account: anna@tarvio.example');
  await page.goBack();
  await press('Journeys');
  await pressButton(page, 'Create new journey');
  await press('Search for a destination');
  await page.getByRole('textbox').filter({visible: true}).fill('Lyon');
  await press('Lyon');
  await press('Add to journey');
  await see('Add destination');

  const question = page.getByRole('alertdialog');
  await page.goBack();
  await question.waitFor();
  // Only its buttons close the question.
  await page.goBack();
  await question.getByRole('button', {name: 'Cancel'}).click();
  await question.waitFor({state: 'detached'});
  await page.goBack();
  await question.getByRole('button', {name: 'Close'}).click();
  await page.waitForURL('/journeys');
});
