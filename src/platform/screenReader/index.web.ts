import type {Announce} from './types';

/**
 * Browsers have no function for announcements. Screen readers only notice texts that are added to a
 * live region, so the region must exist before.
 */
const region = document.createElement('div');
region.ariaLive = 'polite';
region.style.cssText = 'position: fixed; clip-path: inset(50%)';
document.body.append(region);

export const announce: Announce = (text) => {
  // A new element, because an equal text in the same element is no change.
  const announcement = document.createElement('div');
  announcement.textContent = text;
  region.replaceChildren(announcement);
  // Otherwise screen readers would find the text at the end of the page.
  setTimeout(() => announcement.remove(), READING_TIME_MS);
};

const READING_TIME_MS = 5000;
