import {device} from '../device';
import {ignoreStrayPresses} from './ignoreStrayPresses';
import type {PlayPhoneSystem, Shell} from './types';

export const shell: Shell = {
  /** The splash is an element of the served page. */
  hideSplash() {
    const splash = document.getElementById('splash');
    const fading = splash?.animate({opacity: 0}, {duration: 200, fill: 'forwards'});
    void fading?.finished.then(() => splash?.remove());
  },
  // A page has one icon, which is not ours to change.
  appIcon: {get: async () => 'Default', set: async () => {}},
};

/** The `ios:` and `android:` classes of `theme.css` follow this mark. */
export const playPhoneSystem: PlayPhoneSystem = () => {
  document.documentElement.dataset.os = device.os;
  ignoreStrayPresses();
};
