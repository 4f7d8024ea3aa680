import {scenario, type Phone} from './harness';
import {openDevelopmentPage, pressButton, type} from './steps';

scenario(
  'a visitor keeps the journey after signing in, and unsent notes are sent after a reload',
  {},
  async (phone) => {
    const {page, press, see} = phone;
    await page.goto('/journeys/create');
    for (const [button, town] of [
      ['Search', 'Lyon'],
      ['Add destination', 'Nice'],
    ]) {
      await press(button);
      await page.getByRole('textbox').filter({visible: true}).fill(town);
      await press(town);
      await press('Add to journey');
    }
    // Going back would leave the app and lose the new journey, so the browser asks first.
    const dialog = page.waitForEvent('dialog');
    await page.evaluate(() => history.back());
    await (await dialog).dismiss();
    await press('Continue');
    await type(page, 'Name of the journey', 'Before the account');
    await pressButton(page, 'Save');
    await page.waitForURL(/before-the-account/);
    await pressButton(page, 'Back');

    await openDevelopmentPage(phone);
    await press('Ben');
    await see('Account: ben@tarvio.example');
    await pressButton(page, 'Back');
    await press('Journeys');
    await page.getByRole('tab', {name: 'My journeys'}).click();
    await see('Before the account', 'By BenTravelsQuietly');
    await page.getByRole('button', {name: /^Before the account/}).click();
    await writeNotesOffline(phone);
  },
);

const writeNotesOffline = async ({page, press, see, expectErrors}: Phone) => {
  expectErrors(/ERR_FAILED/, /Failed to update journey destination/);
  await press('Edit journey');
  await press('Notes');
  await page.route('**/destinations/*', (route) => route.abort());
  const notes = page.getByPlaceholder('Describe this destination…').first();
  await notes.fill('Marmots at breakfast');
  const failedRequest = page.waitForEvent('requestfailed');
  await notes.blur();
  await failedRequest;

  const saveResponse = page.waitForResponse(
    (response) => response.request().method() === 'PUT' && response.ok(),
  );
  await page.unroute('**/destinations/*');
  await page.reload();
  await saveResponse;
  await see('Marmots at breakfast');
};
