import assert from 'node:assert/strict';
import {scenario} from './harness';
import {openOfflineLocations} from './steps';

const TABS = {
  'de-DE': ['Suche', 'Reisen', 'Routenplaner', 'Favoriten', 'Konto'],
  'en-GB': ['Search', 'Journeys', 'Trip planner', 'Favourites', 'Account'],
  'es-ES': ['Buscar', 'Viajes', 'Planificador', 'Favoritos', 'Cuenta'],
  'fr-BE': ['Rechercher', 'Voyages', 'Itinéraire', 'Favoris', 'Compte'],
  'it-IT': ['Cerca', 'Viaggi', 'Percorso', 'Preferiti', 'Account'],
  'nl-NL': ['Zoeken', 'Reizen', 'Routeplanner', 'Favorieten', 'Account'],
};

for (const [language, tabs] of Object.entries(TABS)) {
  scenario(`a phone set to ${language} shows ${tabs[0]}`, {language}, async (phone) => {
    const tables: string[] = [];
    phone.page.on('request', (request) => {
      const table = /\/([a-z]{2})-\w{32}\.js$/.exec(request.url());
      if (table) tables.push(table[1]);
    });
    await phone.open();
    await phone.see(...tabs);
    assert.deepEqual(tables, [language.slice(0, 2)], 'loads the texts of one language');
    assert.equal(await phone.page.locator('html').getAttribute('lang'), language.slice(0, 2));
  });
}

scenario('a phone in an unsupported language shows English', {language: 'pl-PL'}, async (phone) => {
  phone.expectErrors(/The app supports none of the languages of the phone/);
  await phone.open();
  await phone.see(...TABS['en-GB']);
});

scenario('the splash shows until the tabs are there', {}, async ({page, open, see}) => {
  let load = () => {};
  const released = new Promise<void>((resolve) => (load = resolve));
  await page.route('**/*.js', async (route) => {
    if (route.request().url().includes('/_expo/')) await released;
    await route.continue();
  });
  const opening = open();
  await see('Tarvio');
  assert.equal(await page.title(), 'Tarvio');
  load();
  await opening;
  await see(...TABS['en-GB']);
  await page.locator('#splash').waitFor({state: 'detached'});
});

scenario('the texts are loaded again if loading them fails', {}, async (phone) => {
  phone.expectErrors(/ERR_FAILED/, /domain\/i18n/, /app:i18n/);
  let failures = 0;
  await phone.page.route(/\/en-\w{32}\.js$/, (route) =>
    ++failures > 3 ? route.continue() : route.abort(),
  );
  await phone.open();
  await phone.see(...TABS['en-GB']);
});

scenario('the database works after an interrupted first start', {}, async (phone) => {
  const {page, open, see} = phone;
  await page.route('/empty', (route) => route.fulfill({contentType: 'text/html'}));
  await page.goto('/empty');
  await page.evaluate(async () => {
    const root = await navigator.storage.getDirectory();
    const folder = await root.getDirectoryHandle('expo-sqlite', {create: true});
    await folder.getFileHandle('the only one', {create: true});
  });
  await open();
  await openOfflineLocations(phone);
  await see('Andorra');
});
