import {Linking} from 'react-native';
import {openIntent} from './openIntent';
import type {Links} from './types';

export const links: Links = {
  async openUrl(url) {
    try {
      await (url.startsWith('intent:') ? openIntent(url) : Linking.openURL(url));
    } catch {
      // The system's error message contains the whole URL, which must not be logged.
      throw new Error('This URL cannot be opened');
    }
  },
  canOpenUrl: (url) => Linking.canOpenURL(url),
  initialUrl: () => Linking.getInitialURL(),
  onUrl(listener) {
    const subscription = Linking.addEventListener('url', ({url}) => listener(url));
    return () => subscription.remove();
  },
  openAppSettings: () => Linking.openSettings(),
};
