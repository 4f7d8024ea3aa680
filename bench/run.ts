import {chromium} from 'playwright-core';
import {chromiumSettings} from '../script/chromium';
import {measureBackend} from './backend';
import {build, buildPage} from './buildPage';
import {measureDispatch} from './dispatch';
import {measureFavouriteList} from './favouriteList';
import {measureFavourites} from './favourites';
import type {Figure} from './figure';
import {measureJourneyMap} from './journeyMap';
import {measureJourneyEdit} from './journeyEdit';
import {measureJourneys} from './journeys';
import {measureKit} from './kit';
import {measureMap, measureMapStart} from './map';
import {measureOffline, measureStartWithCountries} from './offline';
import {measureOpenedPages} from './openedPages';
import {measurePlanner} from './planner';
import {heaviest, measureSize} from './size';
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
  const figures = [
    await measureStart(browser, folders),
    await measureDispatch(browser, folders.dispatch),
    ...(await measureKit(browser, folders.kit)),
    await measureMapStart(browser, folders),
    ...(await measureMap(browser, folders.map)),
    ...(await measurePlanner(browser, folders.map)),
    ...(await measureOpenedPages(browser, folders)),
    ...(await measureOffline(folders.offline)),
    await measureStartWithCountries(folders),
    measureFavourites(),
    await measureFavouriteList(browser, folders.favouriteList),
    await measureJourneys(browser, folders.app),
    await measureJourneyEdit(browser, folders.app),
    ...(await measureJourneyMap(browser, folders.map)),
    measureSize('web', folders),
    measureSize('android', folders),
    ...(await measureBackend()),
  ];
  await browser.close();

  const rows = [['', 'measured', 'limit', 'ratio'], ...figures.map(describe)];
  const widths = [0, 1, 2, 3].map((column) => Math.max(...rows.map((row) => row[column].length)));
  for (const row of rows) {
    console.log(row.map((cell, column) => cell.padEnd(widths[column])).join('   '));
  }
  for (const platform of ['web', 'android'] as const) {
    const packages = heaviest(folders.app, platform);
    const list = packages.map(([name, size]) => `${name} ${size.toFixed()} kB`);
    console.log(`\nWhat weighs most on ${platform}: ${list.join(', ')}`);
  }
};

const describe = ({name, measured, allowed, limit, limitIs, unit, most}: Figure) => [
  name,
  `${round(measured)} ${unit}${allowed ? `, at most ${allowed}` : ''}`,
  `${round(limit)} ${unit}: ${limitIs}`,
  `${round(measured / limit)}${most ? `, at most ${most}` : ''}`,
];

const round = (value: number) => Number(value.toPrecision(3));

void run();
