import {plain} from '@/platform/settings';

const KEY = 'bookings.payment.openedAt';
const HOUR_MS = 3_600_000;

/** A phone may end the app while its traveller pays elsewhere. Then the link to the result starts it anew. */
export const awaitPayment = () => plain.set(KEY, Date.now());

/**
 * Whether a result that starts the app is news. Android starts it with the same link again whenever it is
 * reopened from the recent apps.
 */
export async function takePayment() {
  const openedAt = await plain.get(KEY);
  await plain.remove(KEY);
  return Date.now() - Number(openedAt) < HOUR_MS;
}
