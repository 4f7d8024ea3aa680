import {log} from '@/core/log';
import {appStore} from '@/platform/store';

const DELAY_MS = 2500;

/** Asks for a review in the store after a short delay. Returns a function that cancels this. */
export function requestReview() {
  const timer = setTimeout(() => {
    appStore.askReview().catch((error: unknown) => log.error('requestReview', error));
  }, DELAY_MS);
  return () => clearTimeout(timer);
}
