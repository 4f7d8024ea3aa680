import assert from 'node:assert/strict';
import type {Locator, Page} from 'playwright-core';
import {scenario} from './harness';

// Not Android: there test IDs replace the accessibility labels of buttons (`ui/testProperties`).
const GERMAN_IPHONE = {language: 'de-DE', os: 'ios'} as const;

scenario('a form is filled in by keyboard alone', GERMAN_IPHONE, async ({page, see}) => {
  await page.goto('/development/gallery/Forms');
  const form = page.getByRole('region', {name: 'Example'});
  const type = (text: string) => page.keyboard.type(text);
  const field = (name: string) => form.getByLabel(name, {exact: true});
  const to = (target: Locator) => tabTo(page, 'Tab', target);
  const backTo = (target: Locator) => tabTo(page, 'Shift+Tab', target);
  const shows = (text: string) => form.getByText(text, {exact: true}).waitFor();
  const hides = (text: string) => form.getByText(text, {exact: true}).waitFor({state: 'hidden'});

  await to(field('E-Mail-Adresse'));
  await type('marit@');
  // A missing rating is reported at once, a wrong text only when its field loses the focus.
  await shows('Gib mindestens einen Stern.');
  await hides(WRONG_EMAIL);
  await page.keyboard.press('Enter');
  await shows(WRONG_EMAIL);
  assert.equal(await descriptionOf(field('E-Mail-Adresse')), WRONG_EMAIL);

  await type('Winter-1');
  await to(form.getByRole('button', {name: 'Passwort anzeigen'}).first());
  await page.keyboard.press('Space');
  assert.notEqual(await field('Passwort').getAttribute('type'), 'password');
  await to(field('Passwort wiederholen'));
  await type('Sommer-1');
  await page.keyboard.press('Enter');
  await shows(DIFFERENT_PASSWORDS);

  await backTo(field('Passwort'));
  await page.keyboard.press('ControlOrMeta+A');
  await type('Sommer-1');
  await hides(DIFFERENT_PASSWORDS);
  await backTo(field('E-Mail-Adresse'));
  await page.keyboard.press('End');
  await type('example.org');
  await page.keyboard.press('Tab');
  await hides(WRONG_EMAIL);

  await to(form.getByRole('radio', {name: 'Sehr gut'}));
  await page.keyboard.press('Space');
  await shows('Sehr gut');
  await hides('Gib mindestens einen Stern.');
  await to(field('Deine Bewertung'));
  await type('Ruhig, mit Blick auf den See.');
  await to(form.getByRole('radio', {name: 'Satellit'}));
  await page.keyboard.press('Space');
  await form.getByRole('radio', {name: 'Satellit', checked: true}).waitFor();

  const agrees = form.getByRole('checkbox');
  await to(agrees);
  await page.keyboard.press('Space');
  assert.equal(await agrees.getAttribute('aria-checked'), 'true');

  await shows(MISSING);
  const remove = form.getByRole('button', {name: 'Löschen'});
  for (const source of ['Foto aufnehmen', 'Foto auswählen']) {
    const choosing = page.waitForEvent('filechooser');
    await to(form.getByRole('button', {name: source}));
    await page.keyboard.press('Enter');
    await (await choosing).setFiles('docs/app.png');
    await remove.waitFor();
    await hides(MISSING);
    if (source === 'Foto auswählen') break;
    await to(remove);
    await page.keyboard.press('Enter');
    await shows(MISSING);
  }

  await to(form.getByRole('button', {name: 'Bewertung senden', disabled: false}));
  await page.keyboard.press('Enter');
  await see('marit@example.org');
});

const WRONG_EMAIL = 'Gib eine E-Mail-Adresse wie anna@example.com ein.';
const DIFFERENT_PASSWORDS = 'Die beiden Passwörter sind nicht gleich.';
const MISSING = 'Das fehlt noch.';

const tabTo = async (page: Page, key: 'Tab' | 'Shift+Tab', target: Locator) => {
  for (let presses = 0; presses < 60; presses++) {
    if (await target.evaluate((element) => element === document.activeElement)) return;
    await page.keyboard.press(key);
  }
  assert.fail(`${String(target)} can't be reached with ${key}`);
};

/** What a screen reader says about a field besides its name. */
const descriptionOf = (field: Locator) =>
  field.evaluate(
    (element) =>
      document.getElementById(element.getAttribute('aria-describedby') ?? '')?.textContent,
  );
