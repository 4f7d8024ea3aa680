import {startActivityAsync} from 'expo-intent-launcher';

const NEW_TASK = 0x10000000;

/**
 * Opens the Android app that a page names with an `intent:` link, by the rules of browsers:
 * only what apps offer to pages, and none of their parts by name.
 */
export async function openIntent(link: string) {
  await startActivityAsync('android.intent.action.VIEW', {
    data: addressOf(link),
    category: 'android.intent.category.BROWSABLE',
    flags: NEW_TASK,
  });
}

/** All that is taken over from the link: `intent://host/path#Intent;scheme=x;…;end` leads to `x://host/path`. */
function addressOf(link: string) {
  const [, rest, scheme] = /^intent:(\/\/.*)#Intent;(?:.*?;)?scheme=([^;]+);/.exec(link) ?? [];
  if (!scheme) throw new Error('This link names no address');
  return `${scheme}:${rest}`;
}
