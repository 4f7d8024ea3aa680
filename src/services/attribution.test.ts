import type {TrackingStatus} from '@/platform/tracking/types';

/** Starts the app, presses "Log in", and returns what the attribution service received. */
const startAndLogIn = (environment: string, iosId: string, status: TrackingStatus) => {
  process.env.EXPO_PUBLIC_ENVIRONMENT = environment;
  process.env.EXPO_PUBLIC_KOCHAVA_IOS_APP_GUID = iosId;
  const received: string[] = [];
  jest.isolateModules(() => {
    const {
      externalServices,
    }: typeof import('@/platform/externalServices') = require('@/platform/externalServices');
    jest.spyOn(externalServices.attribution, 'start').mockImplementation(async () => {
      received.push('start');
    });
    jest.spyOn(externalServices.attribution, 'send').mockImplementation(async (name) => {
      received.push(name);
    });
    const attribution: typeof import('./attribution') = require('./attribution');
    attribution.startAttribution();
    attribution.trackKochavaEvent(attribution.KochavaTrackingKeys.LOGIN, status);
  });
  return received;
};

it.each<[environment: string, iosId: string, status: TrackingStatus, heard: string[]]>([
  ['Production', 'app-1', 'authorized', ['start', 'login']],
  ['Production', 'app-1', 'unavailable', ['start', 'login']],
  ['Production', 'app-1', 'not-determined', ['start']],
  ['Production', 'app-1', 'denied', ['start']],
  ['Production', '', 'authorized', []],
  ['Acceptance', 'app-1', 'authorized', []],
])(
  'sends the right events in %s, with the app id "%s" and tracking %s',
  (environment, iosId, status, received) => {
    expect(startAndLogIn(environment, iosId, status)).toEqual(received);
  },
);
