import assert from 'node:assert/strict';
import type {Map as GlMap} from 'maplibre-gl';
import {scenario, visibleText} from './harness';
import {findPins, pressButton, tapTwice} from './steps';

scenario('the map shows the same campsites as the list', {}, async (phone) => {
  const {page, open, press} = phone;
  await open();
  await pressButton(page, 'Search');
  await page.getByPlaceholder('Search by place').fill('annecy');
  // The second click of a double click hits the map. The map must still move to the place.
  const place = visibleText(page, 'Annecy');
  await place.click({clickCount: 2, delay: 60});
  await press('List');
  await press('Filters');
  await press('Campsite');
  const apply = page.getByText(/^Show locations \(\d\)$/);
  const count = Number(/\d/.exec(await apply.innerText()));
  await apply.click();
  const cards = page.getByTestId('locationCard');
  await cards.nth(count).waitFor({state: 'detached'});
  await cards.nth(count - 1).waitFor();
  const names = (await cards.allInnerTexts()).map(nameOnCard);

  await press('Map');
  const found: string[] = [];
  for (const {x, y} of await findPins(page, count)) {
    await page.mouse.click(x, y);
    found.push(nameOnCard(await cards.innerText()));
    await pressButton(page, 'Close');
    await cards.waitFor({state: 'detached'});
  }
  assert.deepEqual(found.toSorted(), names.toSorted());
});

const nameOnCard = (text: string) => text.replace('Bookable\n', '').split('\n')[0];

scenario('a double tap does the same as a single tap', {}, async (phone) => {
  const {page, open, press} = phone;
  await open();
  await pressButton(page, 'Search');
  await page.getByPlaceholder('Search by place').fill('annecy');
  const place = visibleText(page, 'Annecy');
  await place.waitFor();
  await tapTwice(page, place);
  await page.waitForFunction(() => {
    const {map} = document.querySelector('[data-testid=map]') as unknown as {map: GlMap};
    const {lng, lat} = map.getCenter();
    return !map.isMoving() && Math.hypot(lng - 6.126, lat - 45.909) < 0.01;
  });

  await press('Filters');
  const close = page.getByRole('button', {name: 'Close'});
  await close.waitFor();
  await tapTwice(page, close);
  await close.waitFor({state: 'detached'});
  assert.equal(await page.getByTestId('searchListScreen').count(), 0);
});

scenario('the map loads tiles again that failed', {}, async ({page, open}) => {
  await page.route(/\/map\/tiles\//, (route) => route.abort('connectionreset'), {times: 2});
  await open();
  await page.waitForFunction(() => {
    const box = document.querySelector('[data-testid=map]') as {map?: GlMap} | null;
    const ground = box?.map?.style?.tileManagers.base;
    const states = ground?.getIds().map((id) => ground.getTileByID(id)?.state);
    return states?.length && states.every((state) => state === 'loaded');
  });
});

scenario(
  'the keyboard reaches the sites on the map again after it showed none',
  {},
  async (phone) => {
    const {page, open} = phone;
    await open();
    const sites = page.locator('[data-testid=map] ~ button');
    const moveTo = (longitude: number) =>
      page.evaluate((lng) => {
        const {map} = document.querySelector('[data-testid=map]') as unknown as {map: GlMap};
        map.jumpTo({center: [lng, 50]});
      }, longitude);
    // The map can get the focus only once it is visible.
    const canvas = page.locator('[data-testid=map] canvas');
    await canvas.waitFor();
    await page.keyboard.press('Tab');
    await canvas.focus();
    await sites.first().waitFor();
    await moveTo(-30);
    await sites.first().waitFor({state: 'detached'});
    await moveTo(5);
    await sites.first().waitFor();
  },
);
