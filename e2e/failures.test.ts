import type {Page} from 'playwright-core';
import {scenario} from './harness';
import {openDevelopmentPage} from './steps';

const OFFLINE_NOTICE =
  'This is not available offline. Please connect to the internet and try again.';
const GENERAL_NOTICE = 'Something went wrong. Please try again later.';

scenario(
  'the app opens without a connection, and shows a notice on pages that need one',
  {},
  async (phone) => {
    const {page, open, see, press, expectErrors} = phone;
    expectErrors(
      /ERR_INTERNET_DISCONNECTED/,
      /login flow/,
      /Remote configuration cannot be reached/,
    );
    await page.addInitScript(() => {
      Object.defineProperty(Navigator.prototype, 'onLine', {get: () => false});
    });
    await page.route(SERVICES, (route) => route.abort('internetdisconnected'));
    await open();
    await openDevelopmentPage(phone);
    await press('Needs the network');
    await see(OFFLINE_NOTICE);
    await page.getByRole('button', {name: 'Back'}).click();
    await see('Development', 'English');
  },
);

scenario('a screen that throws an error is replaced by a notice', {}, async (phone) => {
  phone.expectErrors(/fails on purpose/);
  await phone.open();
  await openDevelopmentPage(phone);
  await phone.press('Fails');
  await phone.see(GENERAL_NOTICE);
});

const SERVICES = /\/services\/|googleapis/;
const SIGN_IN = /googleapis/;
const MESSAGING = /messaging\/start/;
const PUSH_STATUS = /messaging\/pushStatus/;

const refuse = (service: RegExp) => (page: Page) =>
  page.route(service, (route) => route.fulfill({status: 500}));
const neverRespond = (service: RegExp) => (page: Page) => page.route(service, () => {});

const breakConnectionReading = (page: Page) =>
  page.addInitScript(() => {
    const get = () => {
      throw new Error('Unreadable');
    };
    Object.defineProperty(Navigator.prototype, 'onLine', {get});
  });

type Fault = [name: string, cause: (page: Page) => Promise<unknown>, ...errors: RegExp[]];

const FAULTS: Fault[] = [
  ['the connection status throws an error', breakConnectionReading, /app:network/, /AppContainer/],
  ['sign-in fails', refuse(SIGN_IN), /status of 500/, /login flow/],
  ['sign-in never responds', neverRespond(SIGN_IN)],
  ['messaging fails', refuse(MESSAGING), /status of 500/, /customerio/, /Failed to initialize/],
  ['messaging never responds', neverRespond(MESSAGING)],
  ['the push status fails', refuse(PUSH_STATUS), /status of 500/, /updatePermissionStatus/],
  ['the push status never arrives', neverRespond(PUSH_STATUS)],
];

for (const [fault, cause, ...errors] of FAULTS) {
  scenario(`the app works although ${fault}`, {}, async (phone) => {
    phone.expectErrors(...errors);
    await cause(phone.page);
    await phone.open();
    await openDevelopmentPage(phone);
    await phone.press('Dutch');
    await phone.see('Nederlands');
  });
}
