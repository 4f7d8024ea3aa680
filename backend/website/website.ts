import {Hono, type Context} from 'hono';
import {html} from 'hono/html';
import type {Environment} from '../contract/backend';
import {readUser} from '../contract/requestReader';
import {authorOf} from '../people/profiles';
import {locales, type Locale} from '../world/model';
import {bookingPages} from './bookingPages';
import {renderPage} from './page';
import {emptyPageNotice, notSignedIn, signedInAs, titles, type Page} from './texts';
import {trialPages} from './trialPages';

/** The pages that the app opens in its web view. They are empty, but show who is signed in. */
export const website = new Hono<Environment>();
website.route('/trial', trialPages);
website.route('/', bookingPages);

const embedded: Record<string, Page> = {
  '/embed/profile': 'profile',
  '/embed/account/:action': 'account',
  '/embed/new-location': 'newLocation',
  '/embed/edit-location/:id': 'editLocation',
};
for (const [path, page] of Object.entries(embedded)) {
  website.get(path, (c) =>
    show(c, page, c.req.query('lang') ?? c.req.header('Accept-Language')?.slice(0, 2)),
  );
}

website.get('/:locale/content/:path{.+}', (c) => {
  const {locale, path} = c.req.param();
  const [, page] = contents.find(([part]) => path.includes(part)) ?? [];
  return page ? show(c, page, locale) : c.notFound();
});

/** The path of the help pages differs by language. */
const contents: [part: string, Page][] = [
  ['privacy', 'privacy'],
  ['terms', 'terms'],
  ['voordelen', 'benefits'],
  ['faq', 'faq'],
  ['veelgestelde-vragen', 'faq'],
  ['hilfe', 'faq'],
];

website.get('/:locale/blog/:path{.+}', (c) => show(c, 'article', c.req.param('locale')));

/** Links to profiles, lists, journeys, routes and sites lead back to the app, which shows them. */
website.get('/:locale/:page{users/.+|routes/.+|[0-9]+|.+/[0-9]+/.+}', (c) => {
  const {locale, page} = c.req.param();
  return c.redirect(`/${[locale, ...page.split('/')].map(encodeURIComponent).join('/')}`);
});

const show = (c: Context<Environment>, page: Page, language?: string) => {
  const locale: Locale = locales.find((each) => each === language) ?? 'en';
  const user = readUser(c);
  const name = user && (authorOf(c.var.backend.state, user.id).name || user.id);
  return c.html(
    renderPage(
      titles[page][locale],
      html`<p>${emptyPageNotice[locale]}</p>
        <p>${name ? `${signedInAs[locale]} ${name}` : notSignedIn[locale]}</p>`,
      locale,
    ),
  );
};
