import {plainStorage} from '../settings';
import {createTimestamp, record, waitUntilDrawn} from './recorder';
import type {Analytics} from './types';

const IS_ON = 'analytics.isOn';

export function createAnalytics(): Analytics {
  let isOn: boolean | undefined;
  const restore = async () => {
    const wasEnabled = await plainStorage.get(IS_ON);
    isOn ??= wasEnabled === true;
  };
  restore().catch(() => {});

  const collect = async (call: string, params: unknown) => {
    if (!isOn) return;
    const at = createTimestamp();
    await waitUntilDrawn();
    if (isOn) await record('analytics', call, params, at);
  };
  return {
    logEvent: (name, params) => collect('logEvent', {name, params}),
    logScreenView: (name) => collect('logScreenView', {name}),
    setUserProperties: (properties) => collect('setUserProperties', properties),
    setUserId: (id) => collect('setUserId', {id}),
    async setEnabled(on) {
      isOn = on;
      await Promise.all([record('analytics', 'setEnabled', {on}), plainStorage.set(IS_ON, on)]);
    },
  };
}
