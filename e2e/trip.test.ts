import type {Page} from 'playwright-core';
import {specialSites} from '../backend/world/specialSites';
import {world} from '../backend/world/world';
import {scenario, visibleText, type Phone} from './harness';
import {logIn, pressButton, type, waitForPosition} from './steps';

const site = world.siteBySitecode(specialSites.bookableInAndorra)!;

scenario(
  'a traveller saves a site, plans a journey, checks in, writes a review and shares the journey',
  {},
  async (phone) => {
    const {page, open} = phone;
    await open();
    await saveSite(phone);
    await planJourney(phone);
    await downloadCountry(phone);

    // The app reads the position when it starts.
    await page.context().grantPermissions(['geolocation', 'clipboard-read']);
    await page.context().setGeolocation({latitude: site.lat, longitude: site.lon});
    await open();
    await waitForPosition(page);
    await findSiteOffline(phone);
    await checkIn(phone);
    await review(phone);
    await addNotesAndPhoto(phone);
    await openLinkOnNewPhone(page, await copyLink(phone));
  },
);

const saveSite = async ({page, press, see}: Phone) => {
  await pressButton(page, 'Search');
  await page.getByPlaceholder('Search by place').fill('Andorra');
  await press('Andorra');
  await press('List');
  await press(site.name);
  await pressButton(page, 'Favourite');
  await press('Log in');
  await logIn(page, 'anna');
  await press('Create a new list');
  await type(page, 'List name', 'Mountains');
  await pressButton(page, 'Save');
  await see('Your favourites lists have been updated');
  await pressButton(page, 'Back');
};

const planJourney = async ({page, press, see}: Phone) => {
  await press('Journeys');
  await press('Create new journey');
  await press('Search for a destination');
  await page.getByRole('textbox').filter({visible: true}).fill(site.name);
  await press(site.name);
  await press('Add to journey');
  await press('Add destination');
  await page.getByRole('textbox').filter({visible: true}).fill('Toulouse');
  await press('Toulouse');
  await press('Add to journey');
  await press('Continue');
  await type(page, 'Name of the journey', 'Over the Pyrenees');
  await pressButton(page, 'Save');
  await see('By AnnaOnTour');
  await pressButton(page, 'Back');
};

const downloadCountry = async ({page, press}: Phone) => {
  await press('Account');
  await press('Offline locations');
  await page.getByRole('switch', {name: 'Andorra'}).click();
  await page.getByRole('switch', {name: 'Andorra', checked: true}).waitFor();
};

const findSiteOffline = async ({page, press, see, expectErrors}: Phone) => {
  expectErrors(/Failed to fetch|ERR_INTERNET_DISCONNECTED/);
  await page.context().setOffline(true);
  await pressButton(page, 'Map view');
  await press('Offline');
  await press('Switch');
  await press('List');
  await see(site.name);
  await press('Map');
  await page.context().setOffline(false);
  await pressButton(page, 'Map view');
  await page.getByRole('radio', {name: 'Map'}).click();
  await press('Switch');
};

const checkIn = async ({page, press, see}: Phone) => {
  await press('List');
  await press(site.name);
  await press('Check in');
  await page.frameLocator('iframe').getByText('Pay', {exact: true}).click();
  await see('Thanks, you’re checked in');
  await pressButton(page, 'Back');
};

const review = async ({page, press, see}: Phone) => {
  await press('Add a review');
  await page.getByRole('radio').nth(4).click();
  await type(page, 'Your review', 'Cowbells all night');
  await press('Post review');
  await press('Done');
  await see('Cowbells all night');
  await page.goBack();
};

const addNotesAndPhoto = async ({page, press, see}: Phone) => {
  await press('Journeys');
  await page.getByRole('tab', {name: 'My journeys'}).click();
  await page.getByRole('button', {name: /^Over the Pyrenees/}).click();
  await press('Edit journey');
  await press('Notes');
  await page.getByPlaceholder('Describe this destination…').fill('Marmots at breakfast');
  const choosing = page.waitForEvent('filechooser');
  await press('Photo');
  await (await choosing).setFiles('docs/app.png');
  await see('Add photo');
  await press('Save');
};

const copyLink = async ({page, see}: Phone) => {
  await page.getByRole('button', {name: 'Share'}).first().click();
  await see('Copied');
  const message = await page.evaluate(() => navigator.clipboard.readText());
  return /http\S+/.exec(message)![0];
};

const openLinkOnNewPhone = async (page: Page, link: string) => {
  const viewport = page.viewportSize();
  const friend = await page.context().browser()!.newPage({viewport, reducedMotion: 'reduce'});
  friend.setDefaultTimeout(90_000);
  await friend.goto(link);
  await visibleText(friend, 'Continue').click();
  await visibleText(friend, 'Allow').click();
  await visibleText(friend, 'Marmots at breakfast').waitFor();
  await friend.getByRole('button', {name: 'Photo 1/1'}).waitFor();
  await friend.close();
};
