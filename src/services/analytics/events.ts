/** Every name under which the app logs an event. */
export const ANALYTICS_EVENT = {
  SESSION_START: 'session_start',
} as const;
export type AnalyticsEvent = (typeof ANALYTICS_EVENT)[keyof typeof ANALYTICS_EVENT];

/** Values go out unchanged, under names that are part of the reports: they are case-sensitive. */
export type EventParams = Readonly<Record<string, unknown>>;
