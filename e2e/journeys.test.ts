import assert from 'node:assert/strict';
import {scenario} from './harness';
import {logIn, pressButton} from './steps';

scenario(
  'a visitor opens a filtered list of journeys and signs in to add one to the favourites',
  {},
  async (phone) => {
    const {page, press, see} = phone;
    const link = '/journeys?countries=FR&tags=dog';
    await page.goto(link);
    await see('Filters · 2', 'Une semaine de plages avec Filou');
    assert.ok(page.url().endsWith(link), page.url());

    await press('Filters · 2');
    await pressButton(page, 'Spain');
    await press('View journeys');
    await see('Filters · 3');
    await page
      .getByRole('button', {name: /^Favourite, /})
      .first()
      .click();
    await press('Log in');
    await logIn(page, 'ben');

    // The login leads back to the list, with the filters that were chosen since the link.
    await see('Filters · 3');
    await page
      .getByRole('button', {name: /^Favourite, /})
      .first()
      .click();
    // Only the favourite journey is left.
    await pressButton(page, 'Favourites');
    await see('0', 'Une semaine de plages avec Filou');
  },
);
