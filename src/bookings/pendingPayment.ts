import {getItemorDefault, removeItem, setItem} from '@/core/storage';

const KEY = 'bookings.payment.openedAt';
const HOUR_MS = 3_600_000;

/**
 * Remembers that a payment is under way. The phone may end the app meanwhile; the link to the
 * payment result then starts it again.
 */
export const markPaymentStarted = () => setItem(KEY, Date.now());

/**
 * Whether the payment result in the link that started the app is new. Android passes the same link
 * again when the app is reopened from the recent apps, so this is true only once for each payment.
 */
export async function consumePendingPayment() {
  const openedAt = await getItemorDefault(KEY, 0);
  await removeItem(KEY);
  return Date.now() - openedAt < HOUR_MS;
}
