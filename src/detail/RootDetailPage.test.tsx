import {Text} from 'react-native';
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {set} from '@/core/configRegistry';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import english from '@/i18n/messages/en';
import {storeOnPhone} from '@/offline/testCountry';
import {sharing} from '@/platform/share';
import {toPoi} from '../../backend/apiV1/poi';
import {landmarks} from '../../backend/world/landmarks';
import {world} from '../../backend/world/world';
import {RootDetailPage} from './RootDetailPage';

const open = (sitecode: number, options = {}) =>
  openApp(
    {
      poiDetailsScreen: RootDetailPage,
      editLocationScreen: Form,
    },
    {params: {sitecode: `${sitecode}`}, ...options},
  );
const Form = () => <Text>Edit {useNavigationParam('poiId')}</Text>;
/** The photos and the header have the same buttons: presses the first match. */
const press = async (name: string) =>
  fireEvent.press((await screen.findAllByRole('button', {name}))[0]);
const reportAChange = english['poi-details.reportErrorLink'];

test('whoever finds a mistake gets to the form of that site', async () => {
  const {events} = await open(landmarks.free);
  await press(reportAChange);
  await screen.findByText(/^Edit \d+$/);
  const sitecode = `${landmarks.free}`;
  expect(events()).toEqual(
    expect.arrayContaining([
      ['detailview', expect.objectContaining({sitecode, source: 'unknown'})],
      ['propose_change_from_overview', expect.objectContaining({sitecode})],
    ]),
  );
});

test('sites of a partner are corrected there', async () => {
  await open(landmarks.bookableAtCampspace);
  await screen.findAllByRole('button', {name: english['general.button.share']});
  expect(screen.queryByText(reportAChange)).toBeNull();
});

test.each(['getV1LocationsQuery', 'getApiV1PoisById'])(
  'without the answer of %s there is a way back, and another try',
  async (operation) => {
    await open(landmarks.free, {faults: {[operation]: {status: 500, times: 1}}});
    await screen.findByText(english['error.general']);
    await screen.findByRole('button', {name: english['general.button.back']});
    await press(english['general.button.retry']);
    expect(await screen.findByText(reportAChange)).toBeVisible();
  },
);

const siteOf = (landmark: number) => world.sites.find(({sitecode}) => sitecode === landmark)!;
const onPhone = (landmark: number) => toPoi(siteOf(landmark), 'en', 'https://tarvio.example');

test('without a network the phone has all that one needs to get to a site', async () => {
  const site = {...onPhone(landmarks.bookableWithUnits), reviews: []};
  await storeOnPhone([site]);
  await open(landmarks.bookableWithUnits, {mode: 'OFFLINE'});
  // The header that slides in on scroll has the name, too.
  await screen.findAllByRole('heading', {name: site.name});
  await screen.findByText(new RegExp(site.address!.street!));
  for (const text of [
    english['poi.details.overview.navigate'],
    english['info.contact.visit-website'],
    english['poi.details.amenities.title'],
    site.description!,
    site.contactDetails!.email!,
  ]) {
    await screen.findByText(text);
  }
  for (const id of ['poi.booking.bookCTA', 'poi.booking.calendarCTA'] as const) {
    expect(screen.queryByText(english[id])).toBeNull();
  }
});

test('a site that is on the phone opens in offline mode before the network responds', async () => {
  const site = onPhone(landmarks.free);
  await storeOnPhone([site]);
  const neverAborts = new AbortController().signal;
  const timeout = jest.spyOn(AbortSignal, 'timeout').mockReturnValue(neverAborts);
  const faults = {getV1LocationsQuery: {delayMs: 3_600_000}};
  await open(landmarks.free, {mode: 'OFFLINE', isConnected: true, faults});
  expect(await screen.findAllByRole('heading', {name: site.name})).not.toHaveLength(0);
  timeout.mockRestore();
});

test('without a network, too, partners tell only after booking where a site is', async () => {
  await storeOnPhone([onPhone(landmarks.bookableAtCampspace)]);
  await open(landmarks.bookableAtCampspace, {mode: 'OFFLINE'});
  await screen.findByText(english['poi.booking.partner.information']);
  expect(screen.queryByText(english['poi.details.overview.navigate'])).toBeNull();
});

test('a site that the phone lacks says that it needs a connection', async () => {
  await storeOnPhone([onPhone(landmarks.free)]);
  await open(landmarks.pounds, {mode: 'OFFLINE'});
  expect(await screen.findByText(english['error.connection'])).toBeVisible();
});

test('a site explains its type, and shows all its facilities', async () => {
  const {events} = await open(landmarks.free);
  await press(english['filters.label.poiType']);
  await screen.findByText(english['poi.label.info.camperplace']);
  expect(screen.queryByText(english['poi.label.info.microcamping'])).toBeNull();
  await press(english['general.button.close']);

  await press(english['poi.details.amenities.more.info']);
  await screen.findByText(english['poi.details.terrain.title']);
  const sitecode = landmarks.free;
  expect(events()).toContainEqual(['show_all_amenities', expect.objectContaining({sitecode})]);
});

test("shares the site's address on the website, in the traveller's language", async () => {
  set('WEBSITE_BASE_URL', 'https://www.tarvio.example');
  const share = jest.spyOn(sharing, 'share').mockResolvedValue('shared');
  await open(landmarks.pounds, {locale: 'fr'});
  await press('Partager');
  await waitFor(() =>
    expect(share).toHaveBeenCalledWith(
      expect.stringMatching(
        `https://www\\.tarvio\\.example/fr/royaume-uni/[a-z/-]+/${landmarks.pounds}/[a-z-]+$`,
      ),
    ),
  );
});
