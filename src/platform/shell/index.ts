import {getAppIconName, resetAppIcon, setAlternateAppIcon} from 'expo-alternate-app-icons';
import {hide, preventAutoHideAsync, setOptions} from 'expo-splash-screen';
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
      await (name === DEFAULT_ICON ? resetAppIcon() : setAlternateAppIcon(name));
    },
  },
};

export const playPhoneSystem: PlayPhoneSystem = () => {};
