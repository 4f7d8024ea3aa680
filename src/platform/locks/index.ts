import type {RunExclusively} from './types';

const lastTasks = new Map<string, Promise<unknown>>();

export const runExclusively: RunExclusively = async (name, work, signal) => {
  const result = (lastTasks.get(name) ?? Promise.resolve()).then(() => {
    if (signal?.aborted) throw new Error('Aborted while waiting');
    return work();
  });
  lastTasks.set(
    name,
    result.catch(() => {}),
  );
  return result;
};
