import {setAlternateAppIcon} from 'expo-alternate-app-icons';
import {BackHandler} from 'react-native';
import type {Shell} from './types';

jest.mock('expo-alternate-app-icons', () => ({setAlternateAppIcon: jest.fn()}));
jest.mock('expo-splash-screen', () => ({preventAutoHideAsync: jest.fn(), setOptions: jest.fn()}));
const {shell} = jest.requireActual<{shell: Shell}>('.');

it('changes the icon on Android only when the back button leaves the app', async () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const change = shell.appIcon.set('AlternativeIcon');
  await new Promise(setImmediate);
  expect(setAlternateAppIcon).not.toHaveBeenCalled();
  const [[, leave]] = listen.mock.calls;
  expect(leave({} as never)).toBe(false);
  await change;
  expect(setAlternateAppIcon).toHaveBeenCalledWith('AlternativeIcon');
});
