import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';
import {chromium, type Browser, type BrowserContextOptions, type Page} from 'playwright-core';
import type {StartSettings} from '../backend/app';
import {builtApp} from '../backend/builtApp';
import {listen} from '../backend/listen';
import {createTestBackend} from '../backend/testBackend';
import {WEB_APP} from '../script/build';
import {chromiumSettings} from '../script/chromium';
import {consentGiven} from '../script/consent';

export interface Phone {
  /** For what the words of a traveller don't cover. */
  page: Page;
  /** Opens the app, or starts it anew. */
  open: () => Promise<void>;
  /** Waits until every one of these texts can be seen. */
  see: (...texts: string[]) => Promise<void>;
  press: (text: string) => Promise<void>;
  /** A scenario fails by errors in the console, and by errors announced here that don't come. */
  expectErrors: (...errors: RegExp[]) => void;
}

interface Conditions extends Partial<StartSettings> {
  /** As the phone's settings have it, such as "nl-NL". */
  language?: string;
  /** Leaves it to the story to say whether the app may measure its use, as the first start asks. */
  isAsked?: boolean;
}

let browser: Browser;
before(async () => {
  browser = await chromium.launch(chromiumSettings());
});
after(() => browser?.close());

/** A test: what somebody does with the app on a phone that never had it before. */
export const scenario = (
  name: string,
  {language = 'en-GB', os = 'android', isAsked = false}: Conditions,
  story: (phone: Phone) => Promise<void>,
) =>
  test(name, async () => {
    const server = await listen(createTestBackend({os}).app.route('/', builtApp(WEB_APP)).fetch);
    const context = await browser.newContext({
      ...SMALL_PHONE,
      ...(!isAsked && consentGiven(server.address)),
      baseURL: server.address,
      locale: language,
    });
    // The compiler wraps functions in a helper, which those sent to the page would miss.
    await context.addInitScript('globalThis.__name = (value) => value');
    const page = await context.newPage();
    // While all checks run at once, a page may take half a minute to open.
    page.setDefaultTimeout(90_000);
    const announced: RegExp[] = [];
    const errors = collectErrors(page);
    try {
      await story(phoneWith(page, announced));
      compareErrors(errors, announced);
    } catch (error) {
      // A story may have closed the page.
      await page.screenshot({path: `dist/failed/${name}.png`}).catch(() => {});
      throw error;
    } finally {
      await context.close();
      server.close();
    }
  });

const SMALL_PHONE: BrowserContextOptions = {
  // The layout is drawn for this size and scales up from there.
  viewport: {width: 375, height: 667},
  hasTouch: true,
  // While one screen slides over another, texts of both can be seen.
  reducedMotion: 'reduce',
};

/** The first of these texts that can be seen. */
export const visibleText = (page: Page, text: string) =>
  page.getByText(text, {exact: true}).filter({visible: true}).first();

const phoneWith = (page: Page, announced: RegExp[]): Phone => {
  return {
    page,
    open: async () => {
      await page.goto('/');
    },
    see: async (...texts) => {
      for (const text of texts) await visibleText(page, text).waitFor();
    },
    press: (text) => visibleText(page, text).click(),
    expectErrors: (...errors) => void announced.push(...errors),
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

const compareErrors = (errors: string[], announced: RegExp[]) => {
  const known = [...announced, EVERY_FIRST_START, EVERY_OTHER_LINK];
  const unexpected = errors.filter((error) => !known.some((pattern) => pattern.test(error)));
  const missing = announced.filter((pattern) => !errors.some((error) => pattern.test(error)));
  assert.ok(!unexpected.length, `Unexpected in the console:\n${unexpected.join('\n')}`);
  assert.ok(!missing.length, `Missing in the console: ${missing.join(', ')}`);
};

const EVERY_FIRST_START = /Nothing is stored under "configs"/;
/** What opens the app and is no link from an e-mail. */
const EVERY_OTHER_LINK = /No link_id parameter found/;
