import type {DynamicId, MessageId} from '@/i18n/messageIds';

/** A message id. Finished texts pass too: `dynamicId(text)`. */
export type Message = MessageId | DynamicId;
