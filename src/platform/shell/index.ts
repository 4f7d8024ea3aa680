import {getAppIconName, resetAppIcon, setAlternateAppIcon} from 'expo-alternate-app-icons';
import {hide, preventAutoHideAsync, setOptions} from 'expo-splash-screen';
import {BackHandler, Platform} from 'react-native';
import type {PlayPhoneSystem, Shell} from './types';

// Has to be said while the app loads: the system would take the picture away with the first frame.
void preventAutoHideAsync();
setOptions({fade: true, duration: 200});

const DEFAULT_ICON = 'Default';

export const shell: Shell = {
  hideSplash: hide,
  appIcon: {
    get: async () => getAppIconName() ?? DEFAULT_ICON,
    async set(name) {
      if (Platform.OS === 'android') await untilLeft();
      await (name === DEFAULT_ICON ? resetAppIcon() : setAlternateAppIcon(name));
    },
  },
};

/**
 * Android ends an app that changes its icon. It also says "background" while it asks for a permission or
 * takes a photo, so only its back button tells for sure: who is asked first hears of it last, when
 * nothing is left to go back to.
 */
const untilLeft = () =>
  new Promise<void>((resolve) => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      subscription.remove();
      resolve();
      return false;
    });
  });

export const playPhoneSystem: PlayPhoneSystem = () => {};
