import {spawnSync} from 'node:child_process';
import {existsSync} from 'node:fs';
import {delimiter, join} from 'node:path';

/** The browser for tests, measurements and pictures. */
const chromiumPath = () => {
  const found = process.env.CHROMIUM || findOnPath();
  if (!found) {
    throw new Error('This needs Chromium: install it, or name its file in the setting CHROMIUM.');
  }
  return found;
};

/**
 * The first two are hidden pages for the address bar, which take as much time to load as our app.
 * The others are from Playwright's own list, which `--disable-features` replaces.
 */
const UNUSED_FEATURES = [
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'HttpsUpgrades',
  'MediaRouter',
  'OptimizationHints',
  'PaintHolding',
  'ThirdPartyStoragePartitioning',
  'Translate',
];

/** Launch options for all our browsers. */
export const chromiumSettings = () => ({
  executablePath: chromiumPath(),
  args: [`--disable-features=${UNUSED_FEATURES.join()}`],
});

/** Installs Chromium if it is missing. Does nothing without root permissions. */
export const installChromium = () => {
  if (process.env.CHROMIUM || findOnPath() || process.getuid?.() !== 0) return;
  console.log('Installing Chromium for the browser tests.');
  spawnSync('apt-get update && apt-get install -y --no-install-recommends chromium', {
    shell: true,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: {...process.env, DEBIAN_FRONTEND: 'noninteractive'},
  });
};

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const findOnPath = () => {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  const files = folders.flatMap((folder) => NAMES.map((name) => join(folder, name)));
  return files.find((file) => existsSync(file));
};
