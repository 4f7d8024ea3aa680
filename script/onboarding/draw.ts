import {mkdirSync, readFileSync, writeFileSync} from 'node:fs';
import type {Browser} from 'playwright-core';
import {encodeWithPalette} from './encodeWithPalette';
import {onboardingPictures} from './pictures';

const FOLDER = 'src/assets/images/onboarding';
const letters = readFileSync('src/ui/fonts/RadioCanadaBig-SemiBold.ttf').toString('base64');
const font = `@font-face {font-family: Board; src: url(data:font/ttf;base64,${letters})}`;

/** Draws the pictures of the sign-in prompt. */
export const drawOnboarding = async (browser: Browser) => {
  mkdirSync(FOLDER, {recursive: true});
  const page = await browser.newPage({deviceScaleFactor: 3});
  for (const [name, svg] of Object.entries(onboardingPictures)) {
    await page.setContent(`<style>${font}</style>${svg}`);
    await page.evaluate('document.fonts.ready');
    writeFileSync(
      `${FOLDER}/${name}.png`,
      await encodeWithPalette(await page.locator('svg').screenshot()),
    );
  }
  await page.close();
};
