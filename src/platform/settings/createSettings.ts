import {createQueue} from '../createQueue';
import type {Settings} from './types';

/** The storage of the phone or browser. It holds strings only. */
export interface Backend {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

/** Calls for the same key run one after the other, in the order in which they were made. */
export const createSettings = (backend: Backend): Settings => {
  const enqueue = createQueue();
  const read = async (key: string): Promise<unknown> => {
    const text = await backend.get(key);
    return text === null ? null : JSON.parse(text);
  };
  return {
    get: (key) => enqueue(() => read(key), key),
    set: (key, value) => {
      const text = serialize(value);
      return enqueue(() => backend.set(key, text), key);
    },
    update: (key, change) =>
      enqueue(async () => backend.set(key, serialize(change(await read(key)))), key),
    remove: (key) => enqueue(() => backend.remove(key), key),
  };
};

/** Stores `undefined` as null, which reads like a missing key. */
const serialize = (value: unknown) => JSON.stringify(value ?? null);
