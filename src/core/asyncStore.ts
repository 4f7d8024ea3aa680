import {plain} from '@/platform/settings';

/** Texts that outlive a restart, such as the search history. The plain items of `storage` share the keys. */
export const getText = async (key: string) =>
  ((await plain.get(key)) ?? undefined) as string | undefined;
export const setText = (key: string, text: string) => plain.set(key, text);
export const removeText = (key: string) => plain.remove(key);
