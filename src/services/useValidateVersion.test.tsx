import {act, renderHook} from '@testing-library/react-native';
import {device} from '@/platform/device';
import {alert} from '@/platform/dialogs';
import {links} from '@/platform/links';
import {externalServices} from '@/platform/externalServices';
import {useValidateVersion} from './useValidateVersion';

/** Checks version 4.9.12 against a minimum version from the remote config. */
const validate = async (minimum: string) => {
  jest.spyOn(device, 'appVersion').mockReturnValue('4.9.12');
  jest.spyOn(externalServices.remoteConfig, 'fetchAndActivate').mockResolvedValue();
  jest.spyOn(externalServices.remoteConfig, 'value').mockReturnValue({
    asString: () => minimum,
    asBoolean: () => false,
    asNumber: () => 0,
  });
  const {result} = renderHook(useValidateVersion);
  await act(() => new Promise(setImmediate));
  const outcome = jest.fn();
  result.current.validateVersion().then(
    () => outcome('passed'),
    () => outcome('failed'),
  );
  await new Promise(setImmediate);
  return outcome.mock.lastCall?.[0];
};

beforeEach(() => {
  jest.mocked(alert).mockClear();
  jest.spyOn(console, 'error').mockImplementation();
});

it('accepts the minimum version', async () => {
  expect(await validate('4.9.12')).toBe('passed');
  expect(alert).not.toHaveBeenCalled();
});

it('asks once to update an older version, and opens the store', async () => {
  const openUrl = jest.spyOn(links, 'openUrl').mockResolvedValue();
  jest.spyOn(device, 'applicationId').mockReturnValue('app.id');
  expect(await validate('4.10.0')).toBeUndefined();

  const [title, , buttons, options] = jest.mocked(alert).mock.lastCall!;
  expect(title).toBe('app.update.alert.update');
  expect(options).toEqual({cancelable: false});
  buttons![0].onPress!();
  expect(openUrl).toHaveBeenCalledWith('https://play.google.com/store/apps/details?id=app.id');
  expect(alert).toHaveBeenCalledTimes(1);
});

it('rejects if the minimum is not a version', async () => {
  expect(await validate('newest')).toBe('failed');
});
