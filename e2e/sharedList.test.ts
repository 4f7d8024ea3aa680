import assert from 'node:assert/strict';
import {scenario} from './harness';
import {findPins, pressButton} from './steps';

scenario(
  'a shared list keeps its selected pin and scroll position while a site is open',
  {},
  async (phone) => {
    const {page, press, see} = phone;
    await page.goto('/en/users/AnnaOnTour/lists/once-around-brittany');
    const lastCard = page.getByTestId('locationCard').last();
    await see('Shared by AnnaOnTour', 'Map');
    const place = async () => (await lastCard.boundingBox())?.y;
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 500);
    await page.waitForFunction(() => {
      const [card] = document.querySelectorAll('[data-testid=locationCard]');
      return card.getBoundingClientRect().y < 0;
    });
    const before = await place();

    await press('Map');
    const [, {x, y}] = await findPins(page, 6);
    await page.mouse.click(x, y);
    const card = page.getByTestId('locationCard');
    const text = await card.innerText();
    await card.getByRole('button').first().click();
    await see('Suggest a change');
    await page.goBack();
    assert.equal(await card.innerText(), text);

    await press('List');
    await see('Map');
    await page.waitForFunction((wanted) => {
      const cards = document.querySelectorAll('[data-testid=locationCard]');
      return cards[cards.length - 1]?.getBoundingClientRect().y === wanted;
    }, before);
    await pressButton(page, 'Close');
    await see('Create a new list');
  },
);

scenario(
  'going back leads to the shared list after a sign-in prompt and a profile',
  {},
  async (phone) => {
    const {page, press, see} = phone;
    await page.goto('/en/users/AnnaOnTour/lists/once-around-brittany');
    await page.getByTestId('locationCard').first().getByRole('button').first().click();
    await see('Suggest a change');
    await pressButton(page, 'Favourite');
    await press('Maybe later');
    await page.getByRole('button', {name: 'Gerrit'}).click();
    await see('Public profile');
    await page.goBack();
    await see('Suggest a change');
    await page.goBack();
    await see('Shared by AnnaOnTour');
  },
);
