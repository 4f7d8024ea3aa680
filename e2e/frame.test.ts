import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {specialSites} from '../backend/world/specialSites';
import {scenario} from './harness';

scenario('a wide window shows the app as wide as a phone', {}, async ({page, open}) => {
  await page.setViewportSize({width: 1280, height: 900});
  await open();
  const phone = page.frameLocator('iframe');
  await phone.getByText('Trip planner').waitFor();
  assert.equal(await phone.locator('body').evaluate(() => window.innerWidth), 390);
});

scenario('the app can simulate an iPhone', {os: 'ios'}, async ({page, open, see}) => {
  await open();
  await see('Trip planner');
  assert.equal(await page.locator('html').getAttribute('data-os'), 'ios');
});

scenario(
  'a screen ignores presses while another one slides over it, and works again after going back',
  {},
  async ({page, open, press}) => {
    await page.emulateMedia({reducedMotion: 'no-preference'});
    await open();
    await press('List');
    const [first, second] = [0, 1].map((index) => page.getByTestId('locationCard').nth(index));
    const box = await second.boundingBox();
    assert.ok(box);
    const pressSecond = () => page.mouse.click(box.x + 200, box.y + 20);
    await first
      .getByRole('button')
      .first()
      .evaluate(async (button: HTMLElement) => {
        button.click();
        await new Promise(requestAnimationFrame);
        document.getAnimations().forEach((slide) => slide.pause());
      });
    await pressSecond();
    await page.evaluate(() => document.getAnimations().forEach((slide) => slide.play()));
    await first.waitFor({state: 'hidden'});
    const opened = await page.getByRole('heading').first().textContent();
    assert.ok((await first.textContent())?.includes(opened!));

    await page.goBack();
    await first.waitFor();
    await pressSecond();
    await page.waitForURL(/\/\d{5}\//);
  },
);

scenario(
  'all texts fit on the screen in letters of twice the size',
  {language: 'de-DE'},
  async ({page, open, press, see}) => {
    await page.addInitScript(() => {
      const enlarge = () => document.documentElement?.style.setProperty('font-size', '32px');
      new MutationObserver((_, observer) => {
        enlarge();
        observer.disconnect();
      }).observe(document, {childList: true});
      enlarge();
    });
    await open();
    await press('Konto');
    await press('Development');
    await press('Anna');
    await see('Account: anna@tarvio.example');
    await page.goBack();
    await press('Meine Buchungen');
    await see('TR-40718');
    assert.deepEqual(await findCutOffTexts(page), []);

    await page.goBack();
    await press('Suche');
    await press('Filter');
    await see('Art des Platzes', 'Zurücksetzen');
    assert.deepEqual(await findCutOffTexts(page), []);

    await page.goBack();
    await press('Suchen');
    await page.getByRole('textbox').filter({visible: true}).fill('Münch');
    await see('Bayern, Deutschland • Ort');
    assert.deepEqual(await findCutOffTexts(page), []);

    await page.goto(`/de/${specialSites.bookableWithUnits}`);
    await see('Entsorgung Chemietoilette');
    assert.deepEqual(await findCutOffTexts(page), []);
  },
);

/** The visible texts and fields that extend beyond the screen, except in carousels. */
const findCutOffTexts = (page: Page) =>
  page.locator('[dir=auto], input').evaluateAll((elements) => {
    const isInCarousel = (element: Element | null): boolean =>
      !!element &&
      (/auto|scroll/.test(getComputedStyle(element).overflowX) ||
        isInCarousel(element.parentElement));
    return elements
      .filter((element) => {
        const {left, right, width} = element.getBoundingClientRect();
        const isCutOff = width > 0 && (left < 0 || right > window.innerWidth + 1);
        return (
          isCutOff && element.checkVisibility({visibilityProperty: true}) && !isInCarousel(element)
        );
      })
      .map((element) => element.textContent || element.tagName);
  });
