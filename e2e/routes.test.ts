import {specialSites} from '../backend/world/specialSites';
import {world} from '../backend/world/world';
import {scenario} from './harness';
import {logIn, pressButton} from './steps';

scenario('a link opens a camper route, which leads to a site and back', {}, async (phone) => {
  const {page, see, press} = phone;
  await page.goto('/services/website/en/routes/4');
  await see('Maybe later');
  await page.reload();
  await see('Maybe later');
  await press('Log in');
  await logIn(page, 'anna');
  await see('Black Forest Trail', 'Baden-Baden');
  await press('See the route day by day');
  await press('Mills and waterfalls');
  await press('Triberg falls');
  await see('About this location');
  await pressButton(page, world.siteBySitecode(specialSites.nearTribergFalls)!.name);
  await see('Facilities');

  const back = async () => {
    // A page that has been scrolled has a second back button, in its header.
    const button = page.getByRole('button', {name: 'Back'}).filter({visible: true}).last();
    const pressed = await button.elementHandle();
    await button.click();
    await pressed?.waitForElementState('hidden');
  };
  await back();
  await see('About this location');
  await back();
  await see('Destination');
  await back();
  await see('Day 5');
  await back();
  await see('3 routes');
  await back();
  await see('Trip planner');
});
