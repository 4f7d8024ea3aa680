import {plain} from '@/platform/settings';

/** Texts that outlive a restart, such as the search history. The plain items of `storage` share the keys. */
export const getText = async (key: string) =>
  ((await plain.get(key)) ?? undefined) as string | undefined;
export const setText = (key: string, text: string) => plain.set(key, text);
/** Reads, changes and writes without anyone in between. */
export const updateText = (key: string, change: (text: string | undefined) => string) =>
  plain.update(key, (text) => change((text ?? undefined) as string | undefined));
export const removeText = (key: string) => plain.remove(key);
