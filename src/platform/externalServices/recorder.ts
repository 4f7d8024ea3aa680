import {device} from '../device';
import type {InAppAction, PushStatus} from './types';

/** The response of the mock backend to a call. For most calls it is empty. */
export type RecordedCallResponse = {
  flags?: Record<string, string>;
  pushStatus?: PushStatus;
  inAppAction?: InAppAction;
};

/**
 * Sends a call to the mock backend. Resolves with undefined if there is no backend URL or no
 * connection. Rejects only if the backend responds with an error status.
 */
export async function record(
  service: string,
  call: string,
  params?: unknown,
  at = createTimestamp(),
): Promise<RecordedCallResponse | undefined> {
  if (!device.backendUrl) return undefined;
  const body = JSON.stringify({at, params}, errorsAsFields);
  const response = await fetch(`${device.backendUrl}/services/external/${service}/${call}`, {
    method: 'POST',
    headers: {'Content-Type': 'application/json'},
    body,
    keepalive: body.length < KEEPALIVE_LIMIT,
  }).catch(() => undefined);
  if (response && !response.ok) {
    throw new Error(`The service "${service}" refused ${call}: ${response.status}`);
  }
  return response?.json();
}

/** For calls whose result nobody needs. Ignores errors. */
export const recordQuietly = (service: string, call: string, params?: unknown) =>
  void record(service, call, params).catch(() => {});

/**
 * For analytics: a browser needs about as long to send an event as to draw the screen that the
 * traveller has opened, so the screen comes first. Waiting events keep their order.
 */
export const waitUntilDrawn = () =>
  new Promise<void>((resolve) => setTimeout(resolve, DRAWN_AFTER_MS));
const DRAWN_AFTER_MS = 100;

/** `keepalive` lets a request finish after the page is closed, but only up to about this size. */
const KEEPALIVE_LIMIT = 60_000;

let lastTimestamp = 0;
/** The time of a call. Never the same twice, because calls may arrive in another order. */
export const createTimestamp = () => (lastTimestamp = Math.max(Date.now(), lastTimestamp + 0.001));

/**
 * For `JSON.stringify`, which would write most errors as `{}`, and those of failed requests with
 * their headers and tokens.
 */
function errorsAsFields(this: Record<string, unknown>, key: string, value: unknown) {
  const original = this[key];
  if (!(original instanceof Error)) return value;
  const {name, message, stack} = original;
  return {name, message, stack};
}
