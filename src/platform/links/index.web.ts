import Constants from 'expo-constants';
import {openTab} from './openTab';
import type {Links} from './types';

const ownScheme = `${String(Constants.expoConfig?.scheme)}:`;
const listeners = new Set<(url: string) => void>();
// Read at once, because the navigation library changes the URL.
const {href, pathname, search, hash} = location;

/** How to open URLs with these schemes. All others are refused, above all `javascript:`. */
const openers: Partial<Record<string, (url: string) => void>> = {
  'http:': openTab,
  'https:': openTab,
  'mailto:': openWithSystem,
  'tel:': openWithSystem,
  'sms:': openWithSystem,
  // Phones open these URLs in the app. Browsers don't know them, so the app gets them directly.
  [ownScheme]: (url) => listeners.forEach((listener) => listener(url)),
};

export const links: Links = {
  async openUrl(url) {
    const open = getOpener(url);
    if (!open) throw new Error('This URL cannot be opened');
    open(url);
  },
  canOpenUrl: async (url) => getOpener(url) !== undefined,
  initialUrl: async () => (pathname + search + hash === '/' ? null : href),
  onUrl(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  openAppSettings: async () => {
    throw new Error('A browser has no settings page for the app');
  },
};

const getOpener = (url: string) => (URL.canParse(url) ? openers[new URL(url).protocol] : undefined);

function openWithSystem(url: string) {
  location.assign(url);
}
