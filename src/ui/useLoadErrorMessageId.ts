import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import type {MessageId} from '@/i18n/messageIds';

/** The message for data that couldn't be loaded: without a connection, it says so. */
export const useLoadErrorMessageId = (otherwise: MessageId = 'error.general'): MessageId =>
  useNetworkInfo().isConnected === false ? 'error.connection' : otherwise;
