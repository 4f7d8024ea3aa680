import type {Backend} from './createSettings';

/** For tests: settings that last as long as the test file, unless they are forgotten before. */
const createInMemory = () => {
  const texts = new Map<string, string>();
  return {
    get: async (key) => texts.get(key) ?? null,
    set: async (key, text) => void texts.set(key, text),
    remove: async (key) => void texts.delete(key),
    clear: () => texts.clear(),
  } satisfies Backend & {clear: () => void};
};

export const plain = createInMemory();
export const secret = createInMemory();
