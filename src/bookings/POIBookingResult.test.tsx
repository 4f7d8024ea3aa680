import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {get} from '@/core/configRegistry';
import {inAppBrowser} from '@/platform/browser';
import {links} from '@/platform/links';
import {POIBookingResult} from './POIBookingResult';

it.each([
  ['success', 'Thanks, you’re checked in'],
  ['failure', 'Check-in didn’t work'],
  ['cancelled', 'Check-in didn’t work'],
  [undefined, 'Check-in didn’t work'],
])('a payment that ended with "%s"', async (status, heading) => {
  await openApp({poiBookingResult: POIBookingResult}, {params: {status}});
  expect(await screen.findByText(heading)).toBeVisible();
});

test('the small print opens over the app, or beside it on phones that cannot do that', async () => {
  const openInside = jest.spyOn(inAppBrowser, 'openInAppBrowser');
  const openBeside = jest.spyOn(links, 'openUrl').mockResolvedValue();
  await openApp({poiBookingResult: POIBookingResult});
  fireEvent.press(await screen.findByText('privacy policy'));
  await waitFor(() => expect(openInside).toHaveBeenCalledWith(get('PRIVACY_POLICY_URL')));
  jest.spyOn(inAppBrowser, 'hasInAppBrowser').mockResolvedValueOnce(false);
  fireEvent.press(screen.getByText('terms of use'));
  await waitFor(() => expect(openBeside).toHaveBeenCalledWith(get('TERMS_OF_USE_URL')));
});
