import {act, renderHook} from '@testing-library/react-native';
import {device} from '@/platform/device';
import {outside} from '@/platform/outside';
import {useIsUpdateButtonEnabled, useMinimalAppVersion, useSupportedRouteIds} from './remoteFlags';

const {remoteConfig} = outside;
let flags: Record<string, string>;

beforeEach(() => {
  flags = {};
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
  ['a version', '5.0.0', '5.0.0'],
  ['spaces', '  ', '4.2.0'],
])('takes %s as the lowest version', async (_, text, expected) => {
  flags.minimalAppVersion = text;
  expect(await readTwice(useMinimalAppVersion)).toEqual(['4.2.0', expected]);
});

it('reads a switch that the service does not know as off', async () => {
  expect(await readTwice(useIsUpdateButtonEnabled)).toEqual([true, false]);
});

it('keeps the default while the service cannot be reached', async () => {
  jest.mocked(remoteConfig.fetchAndActivate).mockRejectedValue(new Error('no connection'));
  expect(await readTwice(useIsUpdateButtonEnabled)).toEqual([true, true]);
});

it.each([
  ['a list', '[12, "15"]', ['12', '15']],
  ['nothing', '', undefined],
  ['no JSON', '[12', undefined],
  ['no list', 'null', undefined],
])('offers the routes of %s, else its own, and asks once', async (_, text, expected) => {
  flags.supportedRouteIdsNew = text;
  const [own, ids] = await readTwice(useSupportedRouteIds);
  expect(ids).toEqual(expected ?? own);
  expect(remoteConfig.fetchAndActivate).toHaveBeenCalledTimes(1);
});
