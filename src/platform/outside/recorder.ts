import {device} from '../device';
import type {InAppAction, PushStatus} from './types';

/** What the stand-in for outside services may say to a call. Most calls get an empty answer. */
export type Answer = {
  flags?: Record<string, string>;
  pushStatus?: PushStatus;
  inAppAction?: InAppAction;
};

/**
 * Hands a call to the stand-in. Without an address or a connection it goes nowhere, quietly, and
 * has no answer; it rejects only when the stand-in refuses it.
 */
export async function record(
  service: string,
  call: string,
  params?: unknown,
  at = nextMoment(),
): Promise<Answer | undefined> {
  if (!device.backendUrl) return undefined;
  const body = JSON.stringify({at, params}, errorsAsFields);
  const response = await fetch(`${device.backendUrl}/services/outside/${service}/${call}`, {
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

/** For calls that nobody waits for. */
export const recordQuietly = (service: string, call: string, params?: unknown) =>
  void record(service, call, params).catch(() => {});

/**
 * For calls that tell what somebody did: sending takes a browser about as long as drawing what they
 * wait for, so that goes first. All who wait go on in their order.
 */
export const untilDrawn = () => new Promise<void>((resolve) => setTimeout(resolve, DRAWN_AFTER_MS));
const DRAWN_AFTER_MS = 100;

/** Calls kept alive outlast the page that sent them; browsers refuse to do it for larger ones. */
const KEEPALIVE_LIMIT = 60_000;

let lastMoment = 0;
/** Calls may overtake each other on their way, so each says when it was made; no two at once. */
export const nextMoment = () => (lastMoment = Math.max(Date.now(), lastMoment + 0.001));

/** Errors have no fields of their own, or, if they come from a request, its headers and tokens. */
function errorsAsFields(this: Record<string, unknown>, key: string, value: unknown) {
  const original = this[key];
  if (!(original instanceof Error)) return value;
  const {name, message, stack} = original;
  return {name, message, stack};
}
