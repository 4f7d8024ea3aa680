import {Text} from 'react-native';
import {fireEvent, screen} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import english from '@/i18n/messages/en';
import {sitePageWith} from '@/locations/records/testSitePage';
import {links} from '@/platform/links';
import {sharing} from '@/platform/share';
import {DetailsPageContact} from './DetailsPageContact';
import {formatAddress} from './formatAddress';

const place = {
  id: 7,
  sitecode: 81162,
  address: {street: 'Seestraße', houseNumber: '18', city: 'Immenstaad'},
  location: {lat: 47.66472, lon: 9.3661},
};
const host = {
  website: ' Https://seeplatz.example ',
  email: 'hallo@seeplatz.example',
  phoneNumber: '+49 171 39200 11',
};

const open = (contactDetails: object | null = host, isProvidedExternally = false) =>
  openApp(
    {
      poiDetailsScreen: sitePageWith(() => (
        <DetailsPageContact isProvidedExternally={isProvidedExternally} />
      )),
      showOnMapScreen: Map,
    },
    {
      params: {sitecode: '81162'},
      faults: {
        getV1LocationsQuery: {body: {poiId: '7', contactDetails}},
        getApiV1PoisById: {body: place},
      },
    },
  );
const Map = () => <Text>Map of {useNavigationParam('poiId')}</Text>;
const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', {name}));

let openUrl: jest.SpyInstance;
let copy: jest.SpyInstance;
beforeEach(() => {
  openUrl = jest.spyOn(links, 'openUrl').mockReset().mockResolvedValue();
  copy = jest.spyOn(sharing, 'copy').mockReset().mockResolvedValue();
});

test('opens or copies the contact detail that is pressed', async () => {
  const {events} = await open();
  await press(english['info.contact.visit-website']);
  await press(host.email);
  await press(host.phoneNumber);
  expect(openUrl.mock.calls).toEqual([
    ['Https://seeplatz.example'],
    ['mailto:hallo@seeplatz.example'],
    // Older iPhones can't dial numbers with spaces.
    ['tel:+491713920011'],
  ]);

  await press(/^Seestraße 18/);
  await screen.findByText(english['toasts.addresCopied']);
  await press(/47° 39'/);
  await press(/47\.66472/);
  await press(english['general.button.copy']);
  await screen.findByText(english['general.copied']);
  expect(copy.mock.calls).toEqual([
    ['Seestraße 18\nImmenstaad'],
    [`47° 39' 53" N, 9° 21' 58" E`],
    ['47.66472, 9.3661'],
    [host.email],
  ]);

  await press(english['info.contact.see-in-map']);
  await screen.findByText('Map of 7');
  const sitecode = expect.objectContaining({sitecode: place.sitecode});
  const names = ['website', 'email', 'phone'].map((name) => `contact_${name}`);
  names.push('copy_adres', 'copy_dms_coordinates', 'copy_coordinates', 'copy_email');
  expect(events()).toEqual([...names, 'contact_showonmap'].map((name) => [name, sitecode]));
});

test.each(['javascript:alert(1)', 'intent://pay#Intent;scheme=bank;end', 'file:///etc/hosts'])(
  'does not open %s as a website',
  async (website) => {
    const warn = jest.spyOn(console, 'warn').mockImplementation();
    await open({website});
    await press(english['info.contact.visit-website']);
    expect(warn).toHaveBeenCalled();
    expect(openUrl).not.toHaveBeenCalled();
    warn.mockRestore();
  },
);

test('hides the position of a site from a partner', async () => {
  await open(host, true);
  await screen.findByText(english['poi.booking.partner.information']);
  await screen.findByText(host.email);
  for (const hidden of [/47/, english['info.contact.see-in-map'], /^Navigate/]) {
    expect(screen.queryByText(hidden)).toBeNull();
  }
});

test('offers navigation to a site without contact details', async () => {
  await open(null);
  await screen.findByText(english['poi.details.overview.navigate']);
  expect(screen.queryByText(english['info.contact.visit-website'])).toBeNull();
});

test.each([
  [{street: 'Dorpsstraat', zipCode: '1234 AB', city: 'Zeist'}, 'Dorpsstraat\n1234 AB, Zeist'],
  [{city: 'Zeist'}, '\nZeist'],
  [{street: 'Dorpsstraat', houseNumber: '4'}, 'Dorpsstraat 4\n'],
])('formats the address %j', (address, text) => {
  expect(formatAddress(address)).toBe(text);
});
