import {Text} from 'react-native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {set} from '@/core/configRegistry';
import {updateConfigsSuccess} from '@/core/configs/configsSlice';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import german from '@/i18n/messages/de';
import english from '@/i18n/messages/en';
import {storeTestCountry} from '@/offline/testCountry';
import {sharing} from '@/platform/share';
import {toPoi} from '../../backend/apiV1/poi';
import {specialSites} from '../../backend/world/specialSites';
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
const reportErrorLabel = english['poi-details.reportErrorLink'];

test('opens the form for corrections of the site', async () => {
  const {events} = await open(specialSites.free);
  await press(reportErrorLabel);
  await screen.findByText(/^Edit \d+$/);
  const sitecode = `${specialSites.free}`;
  expect(events()).toEqual(
    expect.arrayContaining([
      ['detailview', expect.objectContaining({sitecode, source: 'unknown'})],
      ['propose_change_from_overview', expect.objectContaining({sitecode})],
    ]),
  );
});

test('offers no form for corrections of a site from a partner', async () => {
  await open(specialSites.bookableAtCampspace);
  await screen.findAllByRole('button', {name: english['general.button.share']});
  expect(screen.queryByText(reportErrorLabel)).toBeNull();
});

test('fetches both records of the site again when the language changes', async () => {
  const {store, requests} = await open(specialSites.free);
  await screen.findByText(reportErrorLabel);
  act(() => void store.dispatch(updateConfigsSuccess({locale: 'de'})));
  await screen.findByText(german['poi-details.reportErrorLink']);
  for (const operation of ['getV1LocationsQuery', 'getApiV1PoisById']) {
    const languages = () => requests(operation).map(({headers}) => headers['accept-language']);
    await waitFor(() => expect(languages()).toEqual(['en', 'de']));
  }
});

test.each(['getV1LocationsQuery', 'getApiV1PoisById'])(
  'shows a back button and a retry button if %s fails',
  async (operation) => {
    await open(specialSites.free, {faults: {[operation]: {status: 500, times: 1}}});
    await screen.findByText(english['error.general']);
    await screen.findByRole('button', {name: english['general.button.back']});
    await press(english['general.button.retry']);
    expect(await screen.findByText(reportErrorLabel)).toBeVisible();
  },
);

test('says that a site does not exist, without a retry button', async () => {
  await open(1);
  await screen.findByText(english['host.error.location.notfound']);
  expect(screen.queryByRole('button', {name: english['general.button.retry']})).toBeNull();
});

const siteOf = (wantedSitecode: number) =>
  world.sites.find(({sitecode}) => sitecode === wantedSitecode)!;
const toStoredSite = (wantedSitecode: number) =>
  toPoi(siteOf(wantedSitecode), 'en', 'https://tarvio.example');

test('shows the address, facilities and contact details of a stored site offline', async () => {
  const site = {...toStoredSite(specialSites.bookableWithUnits), reviews: []};
  await storeTestCountry([site]);
  await open(specialSites.bookableWithUnits, {mode: 'OFFLINE'});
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

test('shows a stored site in offline mode before the network responds', async () => {
  const site = toStoredSite(specialSites.free);
  await storeTestCountry([site]);
  const neverAborts = new AbortController().signal;
  const timeout = jest.spyOn(AbortSignal, 'timeout').mockReturnValue(neverAborts);
  const faults = {getV1LocationsQuery: {delayMs: 3_600_000}};
  await open(specialSites.free, {mode: 'OFFLINE', isConnected: true, faults});
  expect(await screen.findAllByRole('heading', {name: site.name})).not.toHaveLength(0);
  timeout.mockRestore();
});

test('shows a stored site if the connection is lost in online mode', async () => {
  const site = toStoredSite(specialSites.free);
  await storeTestCountry([site]);
  await open(specialSites.free, {isConnected: false});
  expect(await screen.findAllByRole('heading', {name: site.name})).not.toHaveLength(0);
});

test('hides the position of a site from a partner offline, too', async () => {
  await storeTestCountry([toStoredSite(specialSites.bookableAtCampspace)]);
  await open(specialSites.bookableAtCampspace, {mode: 'OFFLINE'});
  await screen.findByText(english['poi.booking.partner.information']);
  expect(screen.queryByText(english['poi.details.overview.navigate'])).toBeNull();
});

test('shows a connection error offline if the site is not on the phone', async () => {
  await storeTestCountry([toStoredSite(specialSites.free)]);
  await open(specialSites.pounds, {mode: 'OFFLINE'});
  expect(await screen.findByText(english['error.connection'])).toBeVisible();
});

test('explains the type of the site, and shows all its facilities', async () => {
  const {events} = await open(specialSites.free);
  await press(english['filters.label.poiType']);
  await screen.findByText(english['poi.label.info.camperplace']);
  expect(screen.queryByText(english['poi.label.info.microcamping'])).toBeNull();
  await press(english['general.button.close']);

  await press(english['poi.details.amenities.more.info']);
  await screen.findByText(english['poi.details.terrain.title']);
  const sitecode = specialSites.free;
  expect(events()).toContainEqual(['show_all_amenities', expect.objectContaining({sitecode})]);
});

test("shares the URL of the site on the website, in the app's language", async () => {
  set('WEBSITE_BASE_URL', 'https://www.tarvio.example');
  const share = jest.spyOn(sharing, 'share').mockResolvedValue('shared');
  await open(specialSites.pounds, {locale: 'fr'});
  await press('Partager');
  await waitFor(() =>
    expect(share).toHaveBeenCalledWith(
      expect.stringMatching(
        `https://www\\.tarvio\\.example/fr/royaume-uni/[a-z/-]+/${specialSites.pounds}/[a-z-]+$`,
      ),
    ),
  );
});
