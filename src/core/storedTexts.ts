import {plainStorage} from '@/platform/settings';

/**
 * Strings that are kept on the device, such as the search history. The keys are shared with the
 * unencrypted items of `storage`.
 */
export const getText = async (key: string) =>
  ((await plainStorage.get(key)) ?? undefined) as string | undefined;
export const setText = (key: string, text: string) => plainStorage.set(key, text);
/** Atomic: no other write to the key can happen between reading and writing. */
export const updateText = (key: string, change: (text: string | undefined) => string) =>
  plainStorage.update(key, (text) => change((text ?? undefined) as string | undefined));
export const removeText = (key: string) => plainStorage.remove(key);
