import {device} from '../device';
import {watchHistory} from '../modal/layerHistory';
import {ignoreStrayPresses} from './ignoreStrayPresses';
import type {ImitatePhoneSystem, Shell} from './types';

export const shell: Shell = {
  /** The splash is an element of the served page. */
  hideSplash() {
    const splash = document.getElementById('splash');
    const fading = splash?.animate({opacity: 0}, {duration: 200, fill: 'forwards'});
    void fading?.finished.then(() => splash?.remove());
  },
  // Browsers have no app icon to change.
  appIcon: {get: async () => 'Default', set: async () => {}},
};

/** `theme.css` applies the `ios:` or `android:` classes according to `data-os`. */
export const imitatePhoneSystem: ImitatePhoneSystem = () => {
  document.documentElement.dataset.os = device.os;
  ignoreStrayPresses();
  watchHistory();
};
