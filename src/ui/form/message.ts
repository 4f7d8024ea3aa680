import type {DynamicId, MessageId} from '@/i18n/messageIds';

/** A message id. To show a text instead, pass `dynamicId(text)`. */
export type Message = MessageId | DynamicId;
