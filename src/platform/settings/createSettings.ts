import type {Settings} from './types';

/** The storage of the phone or browser. It holds strings only. */
export interface Backend {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

/** Calls for the same key run one after the other, in the order in which they were made. */
export const createSettings = (backend: Backend): Settings => {
  const enqueue = createQueues();
  const read = async (key: string): Promise<unknown> => {
    const text = await backend.get(key);
    return text === null ? null : JSON.parse(text);
  };
  return {
    get: (key) => enqueue(key, () => read(key)),
    set: (key, value) => {
      const text = serialize(value);
      return enqueue(key, () => backend.set(key, text));
    },
    update: (key, change) =>
      enqueue(key, async () => backend.set(key, serialize(change(await read(key))))),
    remove: (key) => enqueue(key, () => backend.remove(key)),
  };
};

/** Stores `undefined` as null, which reads like a missing key. */
const serialize = (value: unknown) => JSON.stringify(value ?? null);

/** One queue per key. A task starts when the previous one has succeeded or failed. */
const createQueues = () => {
  const lastTasks = new Map<string, Promise<void>>();
  return <Result>(key: string, task: () => Promise<Result>): Promise<Result> => {
    const result = (lastTasks.get(key) ?? Promise.resolve()).then(task);
    const end = () => {};
    lastTasks.set(key, result.then(end, end));
    return result;
  };
};
