import {log} from '@/core/log';
import {sharing} from '@/platform/share';
import {toast} from './toast';

/** Opens the share sheet. Browsers without one copy the text, and a toast says so. */
export const shareText = (text: string) =>
  shareTextOrThrow(text).catch((error) => log.info(NOT_SHARED, error));

/** Like `shareText`, but rejects on an error, for callers that show the error themselves. */
export async function shareTextOrThrow(text: string) {
  const outcome = await sharing.share(text);
  if (outcome === 'copied') toast.show({type: 'TarvioToastType', text1: 'general.copied'});
  if (outcome === 'dismissed') log.info(NOT_SHARED);
}

const NOT_SHARED = 'err or cancellation while sharing';
