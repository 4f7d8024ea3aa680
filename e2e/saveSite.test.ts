import assert from 'node:assert/strict';
import {specialSites} from '../backend/world/specialSites';
import {scenario, visibleText} from './harness';
import {logIn, pressButton, tapTwice, type} from './steps';

scenario(
  'a visitor saves a site in old and new lists, and signs in on the way',
  {},
  async (phone) => {
    const {page, see, press} = phone;
    const box = (name: string) => page.getByRole('checkbox', {name});
    const heart = page.getByRole('button', {name: 'Favourite'}).filter({visible: true}).first();
    await page.goto(`/en/${specialSites.inSharedList}`);
    await heart.click();
    await press('Log in');
    await logIn(page, 'anna');

    await see('Save to a list');
    assert.equal(await box('Once around Brittany').isChecked(), true);
    await box('Winter').click();
    await press('Create a new list');
    await type(page, 'List name', 'Sierra Nevada');
    await tapTwice(page, page.getByRole('button', {name: 'Save', exact: true}).last());

    const notice = visibleText(page, 'Your favourites lists have been updated');
    await notice.waitFor();
    // The notice covers the heart. It also has a button "Close", like the page with the lists.
    await notice.waitFor({state: 'hidden'});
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
