import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import type {MessageId} from '@/i18n/messageIds';

/** Why something couldn't be loaded, as far as the phone can tell. */
export const useLoadErrorMessageId = (): MessageId =>
  useNetworkInfo().isConnected === false ? 'error.connection' : 'error.general';
