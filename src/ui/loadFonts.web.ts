import {log} from '@/core/log';
import bold from './fonts/RadioCanadaBig-Bold.ttf';
import medium from './fonts/RadioCanadaBig-Medium.ttf';
import regular from './fonts/RadioCanadaBig-Regular.ttf';
import semiBold from './fonts/RadioCanadaBig-SemiBold.ttf';
import {fonts} from './theme/palette';

const TIMEOUT_MS = 3000;
const files = {400: regular, 500: medium, 600: semiBold, 700: bold};

/** Resolves when the fonts are loaded, when that fails, or when it takes too long. */
export async function loadFonts(): Promise<void> {
  const loading = Promise.all(Object.entries(files).map(([weight, url]) => loadFace(weight, url)));
  const timeout = new Promise((resolve) => {
    setTimeout(resolve, TIMEOUT_MS);
  });
  await Promise.race([loading, timeout]).catch((error) => log.error('loadFonts', error));
}

async function loadFace(weight: string, url: string) {
  const face = new FontFace(fonts.radioCanada, `url("${url}")`, {weight});
  document.fonts.add(face);
  await face.load();
}
