import {log} from '@/core/log';
import {IS_ANDROID} from '@/core/platformFlags';
import {links} from '@/platform/links';
import type {PageRequest} from '@/platform/webPage/types';
import {getLinkTarget} from './pageRules';

/** Lets the system open what a web view can't show, and returns where the link leads. */
export function followLink(request: PageRequest) {
  const target = getLinkTarget(request);
  if (target === 'intent' && IS_ANDROID) open(request.url, 'Error opening intent-link:');
  if (target === 'system' || target === 'browser') open(request.url, 'Error:');
  return target;
}

const open = (url: string, errorMessage: string) =>
  void links.openUrl(url).catch((error) => log.error(errorMessage, error));
