import {act, renderHook} from '@testing-library/react-native';
import {device} from '@/platform/device';
import {externalServices} from '@/platform/externalServices';
import {
  restoreFetchedFlags,
  useFetchedFlags,
  useIsUpdateButtonEnabled,
  useMinimalAppVersion,
  useShowMicroCampings,
  useSupportedRouteIds,
} from './remoteFlags';

const {remoteConfig} = externalServices;
let flags: Record<string, string>;

beforeEach(() => {
  flags = {};
  useFetchedFlags.setState({}, true);
  jest.spyOn(device, 'appVersion').mockReturnValue('4.2.0');
  jest.spyOn(remoteConfig, 'fetchAndActivate').mockResolvedValue();
  jest.spyOn(remoteConfig, 'value').mockImplementation((key) => ({
    asString: () => flags[key] ?? '',
    asBoolean: () => flags[key] === 'true',
    asNumber: () => Number(flags[key] ?? 0),
  }));
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

/** The hook's first value, and its value after the service has responded. */
const readTwice = async <Value>(useFlag: () => Value) => {
  const {result} = renderHook(useFlag);
  const first = result.current;
  await act(() => new Promise(setImmediate));
  return [first, result.current];
};

it.each([
  ['the version from the service', '5.0.0', '5.0.0'],
  ['the installed version if the service sends only spaces', '  ', '4.2.0'],
])('uses %s as the minimal version', async (_, text, expected) => {
  flags.minimalAppVersion = text;
  expect(await readTwice(useMinimalAppVersion)).toEqual(['4.2.0', expected]);
});

it('returns false for a flag that the service does not have', async () => {
  expect(await readTwice(useIsUpdateButtonEnabled)).toEqual([true, false]);
});

it('keeps the default if the service cannot be reached', async () => {
  jest.mocked(remoteConfig.fetchAndActivate).mockRejectedValue(new Error('no connection'));
  expect(await readTwice(useIsUpdateButtonEnabled)).toEqual([true, true]);
});

it('gives a component that mounts later the fetched value at once', async () => {
  flags.showMicroCampings = 'true';
  expect(await readTwice(useShowMicroCampings)).toEqual([false, true]);
  expect(await readTwice(useShowMicroCampings)).toEqual([true, true]);
});

it('begins with the values of the last start, but demands no update without a connection', async () => {
  Object.assign(flags, {showMicroCampings: 'true', minimalAppVersion: '5.0.0'});
  await readTwice(() => [useShowMicroCampings(), useMinimalAppVersion()]);

  useFetchedFlags.setState({}, true);
  jest.mocked(remoteConfig.fetchAndActivate).mockRejectedValue(new Error('no connection'));
  await restoreFetchedFlags();
  expect(await readTwice(useShowMicroCampings)).toEqual([true, true]);
  expect(await readTwice(useMinimalAppVersion)).toEqual(['4.2.0', '4.2.0']);
});

it.each([
  ['a list', '[12, "15"]', ['12', '15']],
  ['an empty text', '', undefined],
  ['invalid JSON', '[12', undefined],
  ['JSON without a list', 'null', undefined],
])(
  'reads the supported routes with one request, or uses the default list: %s',
  async (_, text, expected) => {
    flags.supportedRouteIdsNew = text;
    const [own, ids] = await readTwice(useSupportedRouteIds);
    expect(ids).toEqual(expected ?? own);
    expect(remoteConfig.fetchAndActivate).toHaveBeenCalledTimes(1);
  },
);
