import {startActivityAsync} from 'expo-intent-launcher';

const NEW_TASK = 0x10000000;

/**
 * Opens the Android app that a web page links to with `intent:`. Has the same limits as browsers:
 * it opens only what apps offer to web pages (`BROWSABLE`), and never a component by its name.
 */
export async function openIntent(link: string) {
  await startActivityAsync('android.intent.action.VIEW', {
    data: getIntentUrl(link),
    category: 'android.intent.category.BROWSABLE',
    flags: NEW_TASK,
  });
}

/** Uses only the URL: `intent://host/path#Intent;scheme=x;…;end` gives `x://host/path`. */
function getIntentUrl(link: string) {
  const [, rest, scheme] = /^intent:(\/\/.*)#Intent;(?:.*?;)?scheme=([^;]+);/.exec(link) ?? [];
  if (!scheme) throw new Error('This link contains no URL');
  return `${scheme}:${rest}`;
}
