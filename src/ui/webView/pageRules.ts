import {get} from '@/core/configRegistry';
import type {PageRequest} from '@/platform/webPage/types';

export type PageHeaders = Readonly<Record<string, string>>;

export const isWebUrl = (url: string) => /^https?:\/\//.test(url);

/** The headers of a page request: our own pages also get the signed-in user's token. */
export const withToken = (url: string, headers: PageHeaders, token: string | undefined) =>
  token && isOwnPage(url) ? {...headers, Authorization: `Bearer ${token}`} : headers;

const ownBaseUrlKeys = ['WEBSITE_BASE_URL', 'API_URL', 'API_URL_V2', 'BEXORA_BASE_URL'] as const;

/** Only these pages get the user's token. */
export function isOwnPage(url: string) {
  const origin = originOf(url);
  return !!origin && ownBaseUrlKeys.some((key) => originOf(get(key)) === origin);
}

/**
 * Scheme, host and port, exactly as written. Programs may disagree about the host of a malformed
 * URL. Compared as text, such a URL matches none of ours, so the token can't go to a wrong host.
 */
const originOf = (url = '') => /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase();

/** Where the payment provider redirects to a bank. The pages of banks need the system's browser. */
const OPEN_IN_BROWSER_REGEX = new RegExp(
  ['hooks.stripe.com', 'pm-redirects.stripe.com', 'https://pm-redirects.stripe.com']
    .map((part) => `(${part})`)
    .join('|'),
);

export type LinkTarget = 'here' | 'intent' | 'browser' | 'system' | 'nowhere';

/** Where a link of a page leads: to a page in the same view, out of the app, or nowhere. */
export const getLinkTarget = ({url, isTopFrame}: PageRequest): LinkTarget =>
  !isTopFrame && /^(about|blob|data):/.test(url)
    ? 'here'
    : (linkTargetRules.find(([pattern]) => pattern.test(url))?.[1] ?? 'system');

/** The first match counts. */
const linkTargetRules: [RegExp, LinkTarget][] = [
  [/^(javascript|file):/i, 'nowhere'],
  [/^intent:\/\//, 'intent'],
  [OPEN_IN_BROWSER_REGEX, 'browser'],
  [/^https?:\/\//, 'here'],
];
