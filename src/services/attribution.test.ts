import type {TrackingStatus} from '@/platform/tracking/types';

/** Starts the app, presses "Log in", and returns what the attribution service received. */
const run = (environment: string, iosId: string, status: TrackingStatus) => {
  process.env.EXPO_PUBLIC_ENVIRONMENT = environment;
  process.env.EXPO_PUBLIC_KOCHAVA_IOS_APP_GUID = iosId;
  const heard: string[] = [];
  jest.isolateModules(() => {
    const {outside}: typeof import('@/platform/outside') = require('@/platform/outside');
    jest.spyOn(outside.attribution, 'start').mockImplementation(async () => {
      heard.push('start');
    });
    jest.spyOn(outside.attribution, 'send').mockImplementation(async (name) => {
      heard.push(name);
    });
    const attribution: typeof import('./attribution') = require('./attribution');
    attribution.startAttribution();
    attribution.trackKochavaEvent(attribution.KochavaTrackingKeys.LOGIN, status);
  });
  return heard;
};

it.each<[environment: string, iosId: string, status: TrackingStatus, heard: string[]]>([
  ['Production', 'app-1', 'authorized', ['start', 'login']],
  ['Production', 'app-1', 'unavailable', ['start', 'login']],
  ['Production', 'app-1', 'not-determined', ['start']],
  ['Production', 'app-1', 'denied', ['start']],
  ['Production', '', 'authorized', []],
  ['Acceptance', 'app-1', 'authorized', []],
])('in %s, with the app id "%s" and tracking %s', (environment, iosId, status, heard) => {
  expect(run(environment, iosId, status)).toEqual(heard);
});
