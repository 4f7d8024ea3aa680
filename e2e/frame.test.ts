import assert from 'node:assert/strict';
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
