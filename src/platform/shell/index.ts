import {getAppIconName, resetAppIcon, setAlternateAppIcon} from 'expo-alternate-app-icons';
import {hide, preventAutoHideAsync, setOptions} from 'expo-splash-screen';
import {BackHandler, Platform} from 'react-native';
import type {ImitatePhoneSystem, Shell} from './types';

// Call it while the app loads: otherwise the first frame hides the splash screen.
void preventAutoHideAsync();
setOptions({fade: true, duration: 200});

const DEFAULT_ICON = 'Default';

export const shell: Shell = {
  hideSplash: hide,
  appIcon: {
    get: async () => getAppIconName() ?? DEFAULT_ICON,
    async set(name) {
      if (Platform.OS === 'android') await waitUntilAppIsLeft();
      await (name === DEFAULT_ICON ? resetAppIcon() : setAlternateAppIcon(name));
    },
  },
};

/**
 * Android closes an app that changes its icon, so we wait until the traveller leaves with the back
 * button. Call it before the app mounts: the oldest listener is called last, when there is no
 * screen to go back to. Not `AppState`, which is "background" during a permission prompt, too.
 */
const waitUntilAppIsLeft = () =>
  new Promise<void>((resolve) => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      subscription.remove();
      resolve();
      return false;
    });
  });

export const imitatePhoneSystem: ImitatePhoneSystem = () => {};
