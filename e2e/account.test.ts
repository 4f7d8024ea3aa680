import assert from 'node:assert/strict';
import {scenario, type Phone} from './harness';
import {openDevelopmentPage, readStorage} from './steps';

scenario('the account tab leads to its pages and back', {}, async (phone) => {
  const {page, press, see} = phone;
  await signIn(phone);
  for (const [row, title, url] of [
    ['Add a new location', 'Add a new location', '/add_newlocation'],
    ['Help', 'Help', '/menu/help'],
    ['AnnaOnTour', 'Account', '/profiel'],
    ['Help', 'Help', '/menu/help'],
    ['Delete account', 'Delete account', '/menu/delete-account'],
    ['Delete account', 'Delete account', '/menu/delete-account'],
  ]) {
    await press(row);
    await see(title);
    await page.waitForURL(url);
    await page.goBack();
    await see('AnnaOnTour');
  }
});

scenario(
  'a new language applies at once, is saved in the profile and survives a reload',
  {},
  async (phone) => {
    const {page, press, see} = phone;
    await signIn(phone);
    await page.evaluate(() => Object.assign(window, {isSamePage: true}));
    await press('English');
    const changed = page.waitForRequest((request) => request.method() === 'PATCH');
    await press('Deutsch');
    await see('Sprache');
    assert.deepEqual((await changed).postDataJSON(), {language: 'de'});
    assert.ok(await page.evaluate(() => 'isSamePage' in window));
    await page.reload();
    await see('Sprache');
    await page.goBack();
    await see('Abmelden', 'Suche', 'Reisen', 'Routenplaner', 'Favoriten', 'Konto');
  },
);

scenario('deleting the account signs out in every tab and removes its data', {}, async (phone) => {
  const {page, press, see, expectErrors} = phone;
  expectErrors(/status of 500/);
  await signIn(phone);
  const otherTab = await page.context().newPage();
  await otherTab.goto('/menu');
  await otherTab.getByText('AnnaOnTour').waitFor();
  // Chromium draws background tabs only once a second, which would slow down the next steps.
  await page.bringToFront();

  await press('Delete account');
  await page.getByRole('checkbox').click();
  await page.request.put('/test/operations/deleteV1Me', {data: {status: 500, times: 1}});
  await press('Delete my account');
  await see('Account not deleted');
  await press('OK');
  await press('Delete my account');
  await see('Your account has been deleted', 'Log in');
  assert.doesNotMatch(await readStorage(page), /anna/i);
  await otherTab.getByText('Log in').waitFor();
  const profile = await page.request.get('/services/api-v2/v1/users/AnnaOnTour');
  assert.equal(profile.status(), 404);
});

const signIn = async (phone: Phone) => {
  await phone.open();
  await openDevelopmentPage(phone);
  await phone.press('Anna');
  await phone.see('Account: anna@tarvio.example');
  await phone.page.goBack();
  await phone.see('AnnaOnTour');
};
