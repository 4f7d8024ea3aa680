import {findFocusedRoute, getStateFromPath as convert} from '@react-navigation/native';
import {get, isNonProductionBuild} from '@/core/configRegistry';
import {safeDecodeURIComponent} from '@/core/safeDecodeURIComponent';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {toPath} from './getPathFromState';
import {parseUrlParams} from './parseUrlParams';
import {patterns, routesWithQuery} from './patterns';
import {readWebsitePath} from './readWebsitePath';
import {rewrites} from './rewrites';

type State = ReturnType<typeof convert>;

/**
 * Finds the pages for a link, by the `patterns` or by the URLs of the website. Links to the website
 * start with "/", links with the app's own scheme don't.
 */
export function getStateFromPath(path: string): State {
  // A shortcut, because a normal start needn't search all patterns.
  if (path === '/') return {routes: [{name: NAVIGATORS.tab}]};
  const state = findPages(toFirstStep(path));
  const route = state && (findFocusedRoute(state) as {path?: string} | undefined);
  // Keeps the link in the address bar, but not the codes and passwords of sign-in links.
  const isSignIn = state?.routes.at(-1)?.name === NAVIGATORS.auth;
  if (route) route.path = isSignIn ? undefined : toPath(path);
  return state;
}

/**
 * The second step of joining and the page for a new password need data that isn't stored. A reload
 * opens the first step instead, where travellers get it.
 */
const toFirstStep = (path: string) =>
  path
    .replace(/^\/?join\/details/, 'join')
    .replace(/^\/?auth\/action(?!.*[?&]oobCode=[^&])/s, 'reset-password');

function findPages(fullPath: string): State {
  // Only web pages use the fragment. Search engines add "#:~:text=…" to links of the website.
  const path = fullPath.replace(/#.*$/s, '');
  const link = path.replace(/\?utm.*$/s, '');
  // The start page accepts any query, but a link without a path can also mean another page.
  const hasPath = /^\/*[^/?]/.test(link);
  return (
    (hasPath ? findPage(path) : undefined) ??
    readTestLink(link) ??
    readPasswordLink(link) ??
    openWebPage(fullPath.replace(/\?utm[^#]*/, '')) ??
    readWebsitePath(withSlash(rewrite(link))) ??
    (hasPath ? undefined : findPage(path))
  );
}

/**
 * Finds a page by its pattern. Most pages ignore the query, because their other parameters only
 * come from inside the app and may not even be text.
 */
function findPage(path: string) {
  const page = convert(path, patterns);
  const route = page && (findFocusedRoute(page) as {name: string; params?: object});
  if (!routesWithQuery.includes(route?.name)) return convert(path.replace(/\?.*$/s, ''), patterns);
  if (route?.params) route.params = keepLastValues(route.params);
  return page;
}

/**
 * React Navigation reads "?a=1&a=2" as a list and "?a" as null. Pages expect one text, or undefined.
 */
const keepLastValues = (params: object) =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, [value].flat().at(-1) ?? undefined]),
  );

const withSlash = (link: string) => (link.startsWith('/') ? link : `/${link}`);

/** On top of the tabs, so that going back works. */
const openSignIn = (screen: string, params?: object): State => ({
  routes: [{name: NAVIGATORS.tab}, {name: NAVIGATORS.auth, params: {screen, params}}],
});

/** Test tools log in and out by deep link. */
function readTestLink(link: string) {
  if (!isNonProductionBuild()) return undefined;
  const {email, password} = parseUrlParams(withSlash(link));
  if (link.includes('e2e-login') && email && password) {
    return openSignIn(SCREENS.e2eLogin, {email, password});
  }
  return link.includes('e2e-logout') ? openSignIn(SCREENS.e2eLogout) : undefined;
}

/** The link in the password e-mail contains the real link as a parameter. */
function readPasswordLink(link: string) {
  const {mode, oobCode} = parseUrlParams(safeDecodeURIComponent(parseUrlParams(link).link ?? ''));
  if (mode !== 'resetPassword') return undefined;
  return oobCode
    ? openSignIn(SCREENS.newPassword, {oobCode})
    : openSignIn(SCREENS.resetPasswordEnterEmail);
}

/** Opens pages of partners, and those that only the website can show. */
function openWebPage(link: string) {
  const isArticle = /^\/[a-z]{2}\/(blog|content)\//.test(withSlash(link));
  const url = isArticle
    ? `${get('WEBSITE_BASE_URL')}${withSlash(link)}`
    : /^(?:webView|partnerURL)\/(.+)$/s.exec(link)?.[1];
  return url ? convert(`webView/${encodeURIComponent(restoreUrl(url))}`, patterns) : undefined;
}

/** A URL inside a link may be encoded, and may have lost one of the slashes in "https://". */
const restoreUrl = (url: string) => {
  const isReadable = /^https?:\//.test(url);
  return (isReadable ? url : safeDecodeURIComponent(url)).replace(/(https?:)\/(?=[^/])/, '$1//');
};

const rewrite = (link: string) =>
  rewrites.find(({source}) => source === withSlash(link))?.destination ?? link;
