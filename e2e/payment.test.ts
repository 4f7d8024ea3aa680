import assert from 'node:assert/strict';
import {specialSites} from '../backend/world/specialSites';
import {world} from '../backend/world/world';
import {scenario} from './harness';
import {openDevelopmentPage, pressButton, waitForPosition} from './steps';

const site = world.sites.find(({sitecode}) => sitecode === specialSites.bookableAtBexora)!;

scenario(
  'checking in works after a failed payment, leads back to the site, and is listed as a booking',
  {},
  async (phone) => {
    const {page, open, press, see} = phone;
    const context = page.context();
    await context.grantPermissions(['geolocation']);
    await context.setGeolocation({latitude: site.lat, longitude: site.lon});
    await open();
    await waitForPosition(page);
    await openDevelopmentPage(phone);
    await press('Anna');
    await see('Account: anna@tarvio.example');
    await page.goto(`/en/${site.sitecode}`);

    const payment = page.frameLocator('iframe');
    await press('Check in');
    await payment.getByText('Let the payment fail').click();
    await see('Check-in didn’t work');
    await page.goBack();
    await press('Check in');
    await payment.getByText('Pay', {exact: true}).click();
    await see('Thanks, you’re checked in');
    await pressButton(page, 'Back');
    await see(site.name, 'Check in');

    // The payment page is no longer in the history.
    await page.goForward();
    await see('Thanks, you’re checked in');
    assert.equal(await page.locator('iframe').count(), 0);

    await page.goBack();
    await pressButton(page, 'Back');
    await press('Account');
    await press('My bookings');
    await see(site.name);
  },
);
