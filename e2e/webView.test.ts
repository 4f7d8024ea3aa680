import assert from 'node:assert/strict';
import {scenario, type Phone} from './harness';
import {openDevelopmentPage} from './steps';

scenario('a web form keeps its text when the token is renewed after an hour', {}, async (phone) => {
  const {page, press} = phone;
  await page.clock.install();
  await openWebPages(phone);
  await press('Form');
  const message = page.frameLocator('iframe').getByLabel('Your message');
  await message.fill('We arrive on Friday');

  const renewal = page.waitForResponse(/securetoken/);
  await page.clock.fastForward('01:00:05');
  assert.equal((await renewal).status(), 200);
  // Gives the app time to take over the new token.
  await page.clock.runFor(1000);
  assert.equal(await message.inputValue(), 'We arrive on Friday');
});

scenario('URLs that are no web pages open nothing', {}, async (phone) => {
  const {page, press, see} = phone;
  page.on('dialog', () => assert.fail('A script ran'));
  await openWebPages(phone);
  for (const link of ['Script', 'File', 'Android app', 'None']) {
    await press(link);
    await see('URLs that open nothing');
    assert.equal(await page.locator('iframe').count(), 0);
  }
});

scenario('a web page closes with its button and by going back', {}, async (phone) => {
  const {page, press, see} = phone;
  await openWebPages(phone);
  const leave = [() => page.getByRole('button', {name: 'Close'}).click(), () => page.goBack()];
  for (const close of leave) {
    await press('What came with the request');
    await page.frameLocator('iframe').getByText('user-agent').waitFor();
    await close();
    await see('Our own pages');
  }
});

const openWebPages = async (phone: Phone) => {
  await phone.open();
  await openDevelopmentPage(phone);
  await phone.press('Gallery');
  await phone.press('Web pages');
};
