import {mkdirSync, readdirSync, readFileSync} from 'node:fs';
import {chromium, type Browser} from 'playwright-core';
import {serveApp} from '../backend/serveApp';
import {svgImages} from '../src/map/markers/imageNames';
import {buildWebApp, WEB_APP} from './build';
import {chromiumSettings} from './chromium';
import {consentGiven} from './consentGiven';
import {drawOnboarding} from './onboarding/draw';

const ICONS = 'src/assets/images/icons';
const DRAWINGS = ['illustrations', 'journeys', 'layers', 'onboarding'].map(
  (name) => `src/assets/images/${name}`,
);
const PINS = 'src/assets/images/pins';
const tile = readFileSync('public/icon.svg', 'utf8');
const square = tile.replace(' clip-path="url(#tile)"', '');
/** Android shows only the middle two thirds of an icon layer. */
const layer = square.replace('viewBox="0 0 512 512"', 'viewBox="-128 -128 768 768"');
/** The alternative icon, for phones from the Netherlands. */
const inOrange = (icon: string) => icon.replaceAll('#0c8746', '#ff6647');

const icons = {
  icon: square,
  iconLayer: layer,
  alternativeIcon: inOrange(square),
  alternativeIconLayer: inOrange(layer),
  splash: tile,
};

/** Generates app icons, illustrations, pins and the README's screenshot from their sources. */
const draw = async () => {
  const browser = await chromium.launch(chromiumSettings());
  await drawIcons(browser);
  await drawIllustrations(browser);
  await drawOnboarding(browser);
  await drawPins(browser);
  await drawApp(browser);
  await browser.close();
};

const drawIcons = async (browser: Browser) => {
  mkdirSync(ICONS, {recursive: true});
  const page = await browser.newPage({viewport: {width: 1024, height: 1024}});
  for (const [name, svg] of Object.entries(icons)) {
    await page.setContent(`<style>body {margin: 0}</style>${svg}`);
    await page.screenshot({path: `${ICONS}/${name}.png`, omitBackground: true});
  }
};

/** Phones can't show SVG files, so each of them gets a PNG beside it. */
const drawIllustrations = async (browser: Browser) => {
  const page = await browser.newPage();
  const paths = DRAWINGS.flatMap((folder) =>
    readdirSync(folder).map((name) => `${folder}/${name}`),
  );
  for (const path of paths.filter((each) => each.endsWith('.svg'))) {
    await page.setContent(readFileSync(path, 'utf8'));
    await page
      .locator('svg')
      .screenshot({path: path.replace('.svg', '.png'), omitBackground: true});
  }
};

/** Maps on phones need image files. Three pixels for each point suit every screen. */
const drawPins = async (browser: Browser) => {
  mkdirSync(PINS, {recursive: true});
  const page = await browser.newPage({deviceScaleFactor: 3});
  for (const [name, {svg}] of Object.entries(svgImages)) {
    await page.setContent(svg);
    await page.locator('svg').screenshot({path: `${PINS}/${name}@3x.png`, omitBackground: true});
  }
};

const drawApp = async (browser: Browser) => {
  await buildWebApp();
  const server = await serveApp(WEB_APP);
  const page = await browser.newPage({
    viewport: {width: 900, height: 900},
    ...consentGiven(server.url),
  });
  await page.goto(server.url);
  const phone = page.frameLocator('iframe');
  await phone.getByText('Trip planner').waitFor();
  await phone.locator('#splash').waitFor({state: 'detached'});
  // The map's tiles and sites load one by one.
  const isComplete = `document.querySelector('[data-testid=map]')?.map?.areTilesLoaded()`;
  await page.frames()[1].waitForFunction(isComplete);
  await page.waitForTimeout(1000);
  await page.screenshot({path: 'docs/app.png'});
  server.close();
};

void draw();
