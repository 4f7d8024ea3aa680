import {random} from '../random';
import {recordQuietly} from './recorder';
import type {Crashes} from './types';

export function createCrashes(): Crashes {
  let sampleRate: number | undefined;
  const send = (call: string, params: unknown) => {
    if (sampleRate !== undefined) recordQuietly('crashes', call, params);
  };

  return {
    start(settings) {
      sampleRate = settings.sampleRate;
      send('start', settings);
    },
    wrap: (root) => root,
    setTag: (name, value) => send('setTag', {name, value}),
    setExtras: (extras) => send('setExtras', extras),
    log: (level, parts) => send('log', {level, parts}),
    capture(error) {
      const id = random.uuid();
      if (Math.random() < (sampleRate ?? 0)) send('capture', {id, error});
      return id;
    },
  };
}
