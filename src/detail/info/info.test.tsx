import {fireEvent, render, screen} from '@testing-library/react-native';
import {specialSites} from '../../../backend/world/specialSites';
import {openApp} from '@/app/testApp';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import {sitePageWith} from '@/locations/records/testSitePage';
import {DiscountCards} from './DiscountCards';
import {OpeningTimeAndPricesSection} from './OpeningTimeAndPricesSection';
import {OpeningTimeAndPricesTile} from './OpeningTimeAndPricesTile';

it.each([
  ['free', {price: 0, currency: 'EUR'}, 'Free'],
  ['unknown', {price: null, currency: 'EUR'}, 'Price unknown'],
  ['in euros', {price: 12.5, currency: 'EUR', priceRange: {min: 10, max: 15}}, '€12.50'],
  [
    'in francs, with a range in euros',
    {price: 40, currency: 'CHF', priceRange: {min: 25, max: 35}},
    '€25.00 - €35.00 (CHF 40.00)',
  ],
  [
    'in francs, with a range without an upper limit',
    {price: 140, currency: 'CHF', priceRange: {min: 100, max: null}},
    '€100.00 + (CHF 140.00)',
  ],
  [
    'in francs, with a range that starts at 0',
    {price: 4, currency: 'CHF', priceRange: {min: 0, max: 5}},
    'CHF 4.00',
  ],
])('formats the price of a night: %s', (_, price, text) => {
  const {root} = render(
    <IntlProvider locale="en" messages={english}>
      <OpeningTimeAndPricesTile startDate="1970-04-01" endDate="1970-10-31" {...price} />
    </IntlProvider>,
  );
  expect(root).toHaveTextContent(`Apr 1 to Oct 31${text}`);
});

it.each([
  [{acsi: true, cci: false, svr: true}, ['Discount cards (2)', /^ACSI/, /^SVR/]],
  [undefined, ['Discount cards (0)', 'No discount cards accepted']],
])('lists the discount cards that are accepted', (cards, texts) => {
  render(
    <IntlProvider locale="en" messages={english}>
      <DiscountCards cards={cards} />
    </IntlProvider>,
  );
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByText(/^CCI/)).toBeNull();
});

const open = (sitecode: number) =>
  openApp(
    {poiDetailsScreen: sitePageWith(OpeningTimeAndPricesSection)},
    {params: {sitecode: `${sitecode}`}},
  );

it('shows three seasons until the list is expanded', async () => {
  await open(specialSites.fourSeasons);
  const seasons = async () => (await screen.findAllByText(/^\w+ \d+ to \w+ \d+$/)).length;
  expect(await seasons()).toBe(3);
  fireEvent.press(screen.getByText(english['info.info.prices.see-all']));
  expect(await seasons()).toBe(4);
  fireEvent.press(screen.getByText(english['info.info.prices.see-less']));
  expect(await seasons()).toBe(3);
});

it('adds a range in euros to a price in pounds', async () => {
  await open(specialSites.pounds);
  const inBoth = /^€\d+\.00 - €\d+\.00 \(£\d+\.\d\d\)$/;
  expect(await screen.findByText(inBoth)).toBeVisible();
});

it('says that the seasons are unknown', async () => {
  await open(specialSites.pricesAndSeasonUnknown);
  await screen.findByText(english['poi.details.overview.price.unknown']);
  expect(screen.queryByText(english['poi.details.overview.price.subtitle'])).toBeNull();
});
