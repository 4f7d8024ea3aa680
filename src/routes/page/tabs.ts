import type {MessageId} from '@/i18n/messageIds';

/** What a route's page and a day's page can show below their header. */
export const TAB = {
  OVERVIEW: 'overview',
  DETAILS: 'details',
  SIGHTS: 'sights',
  EXTRA: 'extra',
} as const;
export type Tab = (typeof TAB)[keyof typeof TAB];

export type TabEntry = {identifier: Tab; label: MessageId};
