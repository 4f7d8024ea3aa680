import {chromium} from 'playwright-core';
import {chromiumSettings} from '../script/chromium';
import {measureBackend} from './backend';
import {build, buildPage} from './buildPage';
import {measureDispatch} from './dispatch';
import {measureFavouriteList} from './favouriteList';
import {measureFavourites} from './favourites';
import type {Measurement} from './measurement';
import {measureJourneyMap} from './journeyMap';
import {measureJourneyEdit} from './journeyEdit';
import {measureJourneys} from './journeys';
import {measureKit} from './kit';
import {measureMap, measureMapStart} from './map';
import {measureOffline, measureStartWithCountries} from './offline';
import {measureOpenedPages} from './openedPages';
import {measurePlanner} from './planner';
import {largestPackages, measureSize} from './size';
import {measureStart} from './start';

const folders = {
  app: 'dist/bench/app',
  bare: 'dist/bench/bare',
  bareMap: 'dist/bench/bareMap',
  bareSite: 'dist/bench/bareSite',
  dispatch: 'dist/bench/dispatch',
  favouriteList: 'dist/bench/favouriteList',
  kit: 'dist/bench/kit',
  map: 'dist/bench/map',
  offline: 'dist/bench/offline',
};

const run = async () => {
  console.log('Building what is measured. This takes a minute or two.\n');
  build(['web', 'android'], folders.app);
  buildPage('bare', ['web', 'android'], folders.bare);
  buildPage('bareMap', ['web'], folders.bareMap);
  buildPage('bareSite', ['web'], folders.bareSite);
  buildPage('dispatch', ['web'], folders.dispatch);
  buildPage('favouriteList', ['web'], folders.favouriteList);
  buildPage('kit', ['web'], folders.kit);
  buildPage('map', ['web'], folders.map);
  buildPage('offline', ['web'], folders.offline);

  const browser = await chromium.launch(chromiumSettings());
  const measurements = [
    () => measureStart(browser, folders),
    () => measureDispatch(browser, folders.dispatch),
    () => measureKit(browser, folders.kit),
    () => measureMapStart(browser, folders),
    () => measureMap(browser, folders.map),
    () => measurePlanner(browser, folders.map),
    () => measureOpenedPages(browser, folders),
    () => measureOffline(folders.offline),
    () => measureStartWithCountries(folders),
    () => measureFavourites(),
    () => measureFavouriteList(browser, folders.favouriteList),
    () => measureJourneys(browser, folders.app),
    () => measureJourneyEdit(browser, folders.app),
    () => measureJourneyMap(browser, folders.map),
    () => measureSize('web', folders),
    () => measureSize('android', folders),
    () => measureBackend(),
  ];
  for (const measure of measurements) [await measure()].flat().forEach(report);
  await browser.close();

  for (const platform of ['web', 'android'] as const) {
    const packages = largestPackages(folders.app, platform);
    const list = packages.map(([name, size]) => `${name} ${size.toFixed()} kB`);
    console.log(`\nThe largest packages on ${platform}: ${list.join(', ')}`);
  }
};

/** Prints one line. A figure above its limit makes the whole run fail. */
const report = ({name, measured, allowed, baseline, baselineIs, unit, maxRatio}: Measurement) => {
  const ratio = measured / baseline;
  const isWithinLimit = measured <= (allowed ?? Infinity) && ratio <= (maxRatio ?? Infinity);
  if (!isWithinLimit) process.exitCode = 1;
  const ceiling = maxRatio ?? (allowed && `${allowed} ${unit}`);
  console.log(
    [
      isWithinLimit ? '✓' : '✗',
      String(round(ratio)).padEnd(6),
      (ceiling ? `at most ${ceiling}` : '').padEnd(16),
      `${name}: ${round(measured)} ${unit} (${baselineIs}: ${round(baseline)} ${unit})`,
    ].join(' '),
  );
};

const round = (value: number) => Number(value.toPrecision(3));

void run();
