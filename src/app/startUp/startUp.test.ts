import {Environment, set} from '@/core/configRegistry';
import {log} from '@/core/log';
import {device} from '@/platform/device';
import {externalServices} from '@/platform/externalServices';
import {shell} from '@/platform/shell';
import {chooseAppIcon} from './chooseAppIcon';
import {startCrashReporter} from './startCrashReporter';

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.mocked(shell.appIcon.set).mockClear();
});

test.each([
  [Environment.PRODUCTION, 'NL', 'Default', ['AlternativeIcon']],
  [Environment.PRODUCTION, 'NL', 'AlternativeIcon', undefined],
  [Environment.PRODUCTION, 'DE', 'AlternativeIcon', ['Default']],
  [Environment.TEST, 'NL', 'AlternativeIcon', ['Default']],
])('sets the app icon in a %s build in %s', async (flavour, country, active, change) => {
  set('ENVIRONMENT', flavour);
  jest.spyOn(device, 'country').mockReturnValue(country);
  jest.mocked(shell.appIcon.get).mockResolvedValueOnce(active);
  await chooseAppIcon();
  expect(jest.mocked(shell.appIcon.set).mock.lastCall).toEqual(change);
});

test('keeps the app icon if it cannot be read', async () => {
  const failure = new Error('no icons');
  jest.mocked(shell.appIcon.get).mockRejectedValueOnce(failure);
  await chooseAppIcon();
  expect(console.error).toHaveBeenCalledWith('Failed to synchronize app icon', failure);
  expect(shell.appIcon.set).not.toHaveBeenCalled();
});

test('reports crashes and their log only in production builds', () => {
  const start = jest.spyOn(externalServices.crashes, 'start');
  const forward = jest.spyOn(externalServices.crashes, 'log');
  startCrashReporter();
  log.error('before');
  expect([start.mock.calls, forward.mock.calls]).toEqual([[], []]);

  set('ENVIRONMENT', Environment.PRODUCTION);
  startCrashReporter();
  log.error('after');
  expect(start).toHaveBeenCalledWith({
    dsn: '',
    environment: 'Production',
    sampleRate: 0.2,
    hasTracing: false,
    hasReplays: false,
    hasPersonalData: false,
  });
  expect(forward.mock.calls).toEqual([['error', ['after']]]);
});
