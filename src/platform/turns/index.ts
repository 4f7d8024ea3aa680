import type {InTurn} from './types';

const last = new Map<string, Promise<unknown>>();

export const inTurn: InTurn = async (name, work, signal) => {
  const result = (last.get(name) ?? Promise.resolve()).then(() => {
    if (signal?.aborted) throw new Error('Given up before its turn');
    return work();
  });
  last.set(
    name,
    result.catch(() => {}),
  );
  return result;
};
