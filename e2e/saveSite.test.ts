import assert from 'node:assert/strict';
import {scenario} from './harness';
import {logIn, pressButton, tapTwice, type} from './steps';

scenario(
  'a visitor saves a site in old and new lists, and signs in on the way',
  {},
  async (phone) => {
    const {page, see, press} = phone;
    const box = (name: string) => page.getByRole('checkbox', {name});
    const heart = page.getByRole('button', {name: 'Favourite'}).filter({visible: true}).first();
    // This site is in Anna's list "Winter".
    await page.goto('/en/55991');
    await heart.click();
    await press('Log in');
    await logIn(page, 'anna');

    await see('Save to a list');
    assert.equal(await box('Winter').isChecked(), true);
    await box('Once around Brittany').click();
    await press('Create a new list');
    await type(page, 'List name', 'Sierra Nevada');
    await tapTwice(page, page.getByRole('button', {name: 'Save', exact: true}).last());

    await see('Your favourites lists have been updated');
    await heart.click();
    await see('Sierra Nevada');
    assert.deepEqual(
      await Promise.all(
        ['My favourites', 'Once around Brittany', 'Winter', 'Sierra Nevada'].map((name) =>
          box(name).isChecked(),
        ),
      ),
      [false, true, true, true],
    );
    await pressButton(page, 'Close');
    await page.goBack();
  },
);
