import {after, before, test} from 'node:test';
import {chromium, type Browser, type BrowserContextOptions, type Page} from 'playwright-core';
import type {StartSettings} from '../backend/createBackend';
import {builtApp} from '../backend/builtApp';
import type {Traffic} from '../backend/faults';
import {listen} from '../backend/listen';
import {createTestBackend} from '../backend/testBackend';
import {WEB_APP} from '../script/build';
import {chromiumSettings} from '../script/chromium';
import {consentGiven} from '../script/consentGiven';
import {compareErrors} from './compareErrors';

export interface Phone {
  /** For steps that the functions below don't cover. */
  page: Page;
  /** Opens the app, or restarts it. */
  open: () => Promise<void>;
  /** Waits until every one of these texts can be seen. */
  see: (...texts: string[]) => Promise<void>;
  press: (text: string) => Promise<void>;
  /** Holds back the next response of an operation until the returned function is called. */
  holdBack: Traffic['holdBack'];
  /** A scenario fails if the console has other errors than these, or lacks one of these. */
  expectErrors: (...errors: RegExp[]) => void;
}

interface ScenarioOptions extends Partial<StartSettings> {
  /** The phone's language, such as "nl-NL". */
  language?: string;
  /** Shows the consent screen of the first start. By default, consent has already been given. */
  asksForConsent?: boolean;
}

let browser: Browser;
before(async () => {
  browser = await chromium.launch(chromiumSettings());
});
after(() => browser?.close());

/** A test in a new browser profile, with a backend of its own. */
export const scenario = (
  name: string,
  {language = 'en-GB', os = 'android', asksForConsent = false}: ScenarioOptions,
  story: (phone: Phone) => Promise<void>,
) =>
  test(name, async () => {
    const {app, traffic} = createTestBackend({os});
    const server = await listen(app.route('/', builtApp(WEB_APP)).fetch);
    const context = await browser.newContext({
      ...SMALL_PHONE,
      ...(!asksForConsent && consentGiven(server.url)),
      baseURL: server.url,
      locale: language,
    });
    // tsx adds calls of `__name` to functions. Functions that run in the page need it there, too.
    await context.addInitScript('globalThis.__name = (value) => value');
    const page = await context.newPage();
    page.setDefaultTimeout(TIMEOUT);
    const expectedErrors: RegExp[] = [];
    const errors = collectErrors(page);
    try {
      await story(createPhone(page, traffic, expectedErrors));
      compareErrors({errors, expectedErrors});
    } catch (error) {
      // The test may have closed the page.
      await page.screenshot({path: `dist/failed/${name}.png`}).catch(() => {});
      throw error;
    } finally {
      await context.close();
      server.close();
    }
  });

/** In ms. While all checks run in parallel, a page may take half a minute to open. */
const TIMEOUT = process.env.PARALLEL_CHECKS ? 90_000 : 15_000;

const SMALL_PHONE: BrowserContextOptions = {
  // The design is made for this size; larger screens scale it up.
  viewport: {width: 375, height: 667},
  hasTouch: true,
  // During a transition, the texts of both screens are visible.
  reducedMotion: 'reduce',
};

/** The first visible element with this text. */
export const visibleText = (page: Page, text: string) =>
  page.getByText(text, {exact: true}).filter({visible: true}).first();

const createPhone = (page: Page, {holdBack}: Traffic, expectedErrors: RegExp[]): Phone => {
  return {
    page,
    open: async () => {
      await page.goto('/');
    },
    see: async (...texts) => {
      for (const text of texts) await visibleText(page, text).waitFor();
    },
    press: (text) => visibleText(page, text).click(),
    holdBack,
    expectErrors: (...errors) => void expectedErrors.push(...errors),
  };
};

const collectErrors = (page: Page) => {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('console', (message) => {
    if (message.type() === 'error') errors.push(message.text());
  });
  return errors;
};
