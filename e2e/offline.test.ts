import {scenario, visibleText} from './harness';
import {openDevelopmentPage} from './steps';

scenario('A country on the phone can be searched from every tab', {}, async (phone) => {
  const {page, open, press} = phone;
  await open();
  await openDevelopmentPage(phone);
  await press('Offline');
  await press('Luxembourg');
  await page.getByRole('button', {name: 'Luxembourg', pressed: true}).waitFor();

  // Only one tab can hold the file open; the other one asks it, and takes over when it is closed.
  const tab = await page.context().newPage();
  await tab.goto('/');
  for (const text of ['Maybe later', 'Account', 'Development', 'Offline']) {
    await visibleText(tab, text).click();
  }
  await tab.getByRole('button', {name: 'Luxembourg', pressed: true}).waitFor();
  await page.close();
  await tab.getByText('Compare', {exact: true}).click();
  await tab
    .getByText(/^[1-9]\d* sites/)
    .nth(1)
    .waitFor();
});
