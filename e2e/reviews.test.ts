import {specialSites} from '../backend/world/specialSites';
import {world} from '../backend/world/world';
import {scenario} from './harness';

scenario('"Read more" leads to a review far down the list', {}, async ({page, press, see}) => {
  // Only signed-in users get the hosts' replies. These load later and make the rows above higher.
  await page.goto('/development');
  await see('Visitor: no e-mail');
  await press('Anna');
  await see('Account: anna@tarvio.example');
  await page.goto(`/en/${specialSites.manyReviews}`);
  const readMore = page.getByText('Read more', {exact: true});
  await readMore.first().waitFor();
  const first = (await readMore.first().elementHandle())!;
  await first.evaluate((link) => {
    const carousel = (link as Element).closest('[class*="snap-x"]')!;
    carousel.scrollLeft = carousel.scrollWidth;
  });
  await first.waitForElementState('hidden');
  // Keeps this card, since more cards may still load after it.
  const chosen = (await readMore.last().elementHandle())!;
  const card = (await chosen.$('xpath=ancestor::*[.//*[@role="img"]][1]'))!;
  const author = await (await card.$('[role=button]'))!.innerText();
  await chosen.click();

  await page.waitForURL(/\/reviews\//);
  await page.waitForFunction((name) => {
    // The site's page, which has the same card, is still in the document below this screen.
    const isSeen = (element: Element) => {
      const {left, top, height} = element.getBoundingClientRect();
      return element.contains(document.elementFromPoint(left + 1, top + height / 2));
    };
    const buttons = [...document.querySelectorAll<HTMLElement>('[role=button]')];
    return buttons.some((button) => button.innerText === name && isSeen(button));
  }, author);
});

scenario('the page with all reviews opens by its URL', {}, async ({page, see}) => {
  await page.goto(`/reviews/${world.siteBySitecode(specialSites.manyReviews)!.id}`);
  await see('Write a review', 'Show original');
});
