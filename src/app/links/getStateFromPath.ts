import {findFocusedRoute, getStateFromPath as convert} from '@react-navigation/native';
import {get, isNonProductionBuild} from '@/core/configRegistry';
import {decodeText} from '@/core/decodeText';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {parseUrlParams} from './parseUrlParams';
import {readWebsitePath} from './readWebsitePath';
import {rewrites} from './rewrites';

type Config = Parameters<typeof convert>[1];
type State = ReturnType<typeof convert>;

/**
 * What a link opens: a page with a pattern of its own, or what the website shows at this address.
 * Links to the website begin with "/", those of the app's own scheme don't.
 */
export function getStateFromPath(path: string, config: Config): State {
  const link = path.replace(/\?utm.*$/s, '');
  // The start page takes every query, but a link without a path may say something else with it.
  const hasPath = /^\/*[^/?]/.test(link);
  return (
    (hasPath ? findPage(path, config) : undefined) ??
    readTestLink(link) ??
    readPasswordLink(link) ??
    openWebPage(link, config) ??
    readWebsitePath(withSlash(rewrite(link))) ??
    (hasPath ? undefined : convert(path, config))
  );
}

/**
 * A page with a pattern of its own. Few take more than the pattern names: what the app itself hands to
 * pages need not be text, so it can't come from outside.
 */
function findPage(path: string, config: Config) {
  const page = convert(path, config);
  const takesQuery = page && withQuery.includes(findFocusedRoute(page)?.name);
  return takesQuery ? page : convert(path.replace(/\?.*$/s, ''), config);
}

const withQuery: readonly unknown[] = [
  NAVIGATORS.rootSearch,
  SCREENS.journeysOverview,
  SCREENS.account,
  SCREENS.newPassword,
  SCREENS.e2eLogin,
];

const withSlash = (link: string) => (link.startsWith('/') ? link : `/${link}`);

/** Above the tabs, so that there is a way back. */
const openSignIn = (screen: string, params?: object): State => ({
  routes: [{name: NAVIGATORS.tab}, {name: NAVIGATORS.auth, params: {screen, params}}],
});

/** Programs that test the app sign in and out by link. */
function readTestLink(link: string) {
  if (!isNonProductionBuild()) return undefined;
  const {email, password} = parseUrlParams(withSlash(link));
  if (link.includes('e2e-login') && email && password) {
    return openSignIn(SCREENS.e2eLogin, {email, password});
  }
  return link.includes('e2e-logout') ? openSignIn(SCREENS.e2eLogout) : undefined;
}

/** The e-mail for a new password wraps its link in another one. */
function readPasswordLink(link: string) {
  const {mode, oobCode} = parseUrlParams(decodeText(parseUrlParams(link).link ?? ''));
  if (mode !== 'resetPassword') return undefined;
  return oobCode
    ? openSignIn(SCREENS.newPassword, {oobCode})
    : openSignIn(SCREENS.resetPasswordEnterEmail);
}

/** Partners' pages, and what the website alone can show. */
function openWebPage(link: string, config: Config) {
  const isArticle = /^\/[a-z]{2}\/(blog|content)\//.test(withSlash(link));
  const address = isArticle
    ? `${get('WEBSITE_BASE_URL')}${withSlash(link)}`
    : /^(?:webView|partnerURL)\/(.+)$/s.exec(link)?.[1];
  return address ? convert(`webView/${encodeURIComponent(repair(address))}`, config) : undefined;
}

/** An address in a link may have been encoded as a whole, and loses a slash on its way. */
const repair = (address: string) => {
  const isReadable = /^https?:\//.test(address);
  return (isReadable ? address : decodeText(address)).replace(/(https?:)\/(?=[^/])/, '$1//');
};

const rewrite = (link: string) =>
  rewrites.find(({source}) => source === withSlash(link))?.destination ?? link;
