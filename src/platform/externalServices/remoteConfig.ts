import {record} from './recorder';
import type {RemoteConfig} from './types';

const TWELVE_HOURS_MS = 43_200_000;
const YES = ['1', 'true', 't', 'yes', 'y', 'on'];

/** Fetches the flags at most once per interval, and keeps them until the app closes. */
export function createRemoteConfig(): RemoteConfig {
  let intervalMs = TWELVE_HOURS_MS;
  let latest: {at: number; flags: Promise<void>} | undefined;
  let flags: Record<string, string> = {};

  const fetchFlags = async () => {
    const response = await record('remoteConfig', 'fetchAndActivate');
    if (!response?.flags) throw new Error('Remote configuration cannot be reached');
    flags = response.flags;
  };

  return {
    async setMinimumFetchInterval(ms) {
      intervalMs = ms;
      await record('remoteConfig', 'setMinimumFetchInterval', {ms});
    },
    fetchAndActivate() {
      if (!latest || Date.now() - latest.at >= intervalMs) {
        const current = {at: Date.now(), flags: fetchFlags()};
        latest = current;
        current.flags.catch(() => {
          if (latest === current) latest = undefined;
        });
      }
      return latest.flags;
    },
    value(key) {
      const text = flags[key] ?? '';
      return {
        asString: () => text,
        asBoolean: () => YES.includes(text.toLowerCase()),
        asNumber: () => Number(text) || 0,
      };
    },
  };
}
