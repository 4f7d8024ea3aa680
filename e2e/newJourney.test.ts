import {scenario} from './harness';
import {openDevelopmentPage, pressButton, type} from './steps';

scenario('what a visitor has planned is theirs after signing in', {}, async (phone) => {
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
});
