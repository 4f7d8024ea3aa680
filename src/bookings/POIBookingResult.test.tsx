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
])('shows the result of a payment with the status "%s"', async (status, heading) => {
  await openApp({poiBookingResult: POIBookingResult}, {params: {status}});
  expect(await screen.findByText(heading)).toBeVisible();
});

test('opens legal texts once in the in-app browser, or in the system browser if there is none', async () => {
  const openInAppBrowser = jest.spyOn(inAppBrowser, 'openInAppBrowser');
  const openSystemBrowser = jest.spyOn(links, 'openUrl').mockResolvedValue();
  await openApp({poiBookingResult: POIBookingResult});
  const link = await screen.findByText('privacy policy');
  // A double press.
  for (let press = 0; press < 2; press++) fireEvent.press(link);
  await waitFor(() => expect(openInAppBrowser.mock.calls).toEqual([[get('PRIVACY_POLICY_URL')]]));
  jest.spyOn(inAppBrowser, 'hasInAppBrowser').mockResolvedValueOnce(false);
  fireEvent.press(screen.getByText('terms of use'));
  await waitFor(() => expect(openSystemBrowser).toHaveBeenCalledWith(get('TERMS_OF_USE_URL')));
});
