import {log} from '@/core/log';
import {sharing} from '@/platform/share';
import {toast} from './toast';

/** Opens the share sheet. Browsers without one copy the text, and a toast says so. */
export async function shareText(text: string) {
  try {
    const outcome = await sharing.share(text);
    if (outcome === 'copied') toast.show({type: 'TarvioToastType', text1: 'general.copied'});
    if (outcome === 'dismissed') log.info(NOT_SHARED);
  } catch (error) {
    log.info(NOT_SHARED, error);
  }
}

const NOT_SHARED = 'err or cancellation while sharing';
