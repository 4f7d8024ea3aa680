import type {GeoJSONFeature, Map as GlMap} from 'maplibre-gl';
import type {Locator, Page} from 'playwright-core';
import type {Phone} from './harness';

export const openDevelopmentPage = async ({press}: Phone) => {
  await press('Account');
  await press('Development');
};

/** Signs in as Anna, and opens the list of countries to download. */
export const openOfflineLocations = async (phone: Phone) => {
  await openDevelopmentPage(phone);
  await phone.press('Anna');
  await phone.see('Account: anna@tarvio.example');
  await phone.page.goBack();
  await phone.press('Offline locations');
};

/** Fills the visible field with this label: hidden screens may have such a field, too. */
export const type = (page: Page, label: string, text: string) =>
  page.getByLabel(label, {exact: true}).filter({visible: true}).fill(text);
/** For buttons whose text also stands elsewhere on the screen, such as in the title. */
export const pressButton = (page: Page, name: string) =>
  page.getByRole('button', {name, exact: true}).filter({visible: true}).click();

/** Fills in the login form, which must be open. */
export const logIn = async (page: Page, who: 'anna' | 'ben') => {
  await type(page, 'E-mail address', `${who}@tarvio.example`);
  await type(page, 'Password', 'Camper-2030');
  await pressButton(page, 'Log in');
};

/**
 * A site's page checks only once, when it opens, whether the traveller is near enough to check in.
 * The app must know the position by then.
 */
export const waitForPosition = (page: Page) =>
  page.waitForFunction(() => Object.keys(localStorage).some((key) => key.endsWith('location')));

/** A double tap. The second tap doesn't wait until the page has handled the first one. */
export const tapTwice = async (page: Page, target: Locator) => {
  const {x, y, width, height} = (await target.boundingBox())!;
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  const first = tap();
  await new Promise((resolve) => setTimeout(resolve, 100));
  await Promise.all([first, tap()]);
};

/** Everything that the app has stored in the browser, as one string. */
export const readStorage = (page: Page) =>
  page.evaluate(async () => {
    const finish = <Result>(request: IDBRequest<Result>) =>
      new Promise<Result>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const kept: unknown[] = [Object.entries(localStorage), Object.entries(sessionStorage)];
    for (const {name = ''} of await indexedDB.databases()) {
      const database = await finish(indexedDB.open(name));
      for (const store of database.objectStoreNames) {
        kept.push(await finish(database.transaction(store).objectStore(store).getAll()));
      }
      database.close();
    }
    return JSON.stringify(kept);
  });

/** The positions of all pins on the screen. Waits until the map shows exactly `count` of them. */
export const findPins = async (page: Page, count: number) => {
  const pins = await page.waitForFunction((wanted) => {
    const {map} = document.querySelector('[data-testid=map]') as unknown as {map?: GlMap};
    if (!map?.getLayer('pins')) return false;
    const shown = map.queryRenderedFeatures({layers: ['pins']});
    const toPlace = ({geometry}: GeoJSONFeature) =>
      map.project((geometry as GeoJSON.Point).coordinates as [number, number]);
    return (
      !map.isMoving() &&
      shown.length === wanted &&
      shown.map(toPlace).map(({x, y}) => ({x, y: y - 15}))
    );
  }, count);
  return (await pins.jsonValue()) || [];
};
