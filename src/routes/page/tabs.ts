import type {MessageId} from '@/i18n/messageIds';

/** The tabs of the pages of a route and a day. */
export const TAB = {
  OVERVIEW: 'overview',
  DETAILS: 'details',
  SIGHTS: 'sights',
  EXTRA: 'extra',
} as const;
export type Tab = (typeof TAB)[keyof typeof TAB];

export type TabEntry = {identifier: Tab; label: MessageId};
