import {scenario} from './harness';

scenario('"Read more" leads to a review far down the list', {}, async ({page, press, see}) => {
  // With an account there are replies of hosts. They come late, and make the rows above higher.
  await page.goto('/development');
  await see('Visitor: no e-mail');
  await press('Anna');
  await see('Account: anna@tarvio.example');
  await page.goto('/en/59556');
  const readMore = page.getByText('Read more', {exact: true});
  await readMore.first().waitFor();
  const first = (await readMore.first().elementHandle())!;
  await first.evaluate((link) => {
    const carousel = (link as Element).closest('[class*="snap-x"]')!;
    carousel.scrollLeft = carousel.scrollWidth;
  });
  await first.waitForElementState('hidden');
  // Further cards may still come, and another one be the last.
  const chosen = (await readMore.last().elementHandle())!;
  const card = (await chosen.$('xpath=ancestor::*[.//*[@role="img"]][1]'))!;
  const author = await (await card.$('[role=button]'))!.innerText();
  await chosen.click();

  await page.waitForURL(/\/reviews\//);
  await page.waitForFunction((name) => {
    // The site's page, where the same card stands, lies below this one.
    const isSeen = (element: Element) => {
      const {left, top, height} = element.getBoundingClientRect();
      return element.contains(document.elementFromPoint(left + 1, top + height / 2));
    };
    const buttons = [...document.querySelectorAll<HTMLElement>('[role=button]')];
    return buttons.some((button) => button.innerText === name && isSeen(button));
  }, author);
});
