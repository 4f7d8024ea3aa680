import {useContext} from 'react';
import {NavigationRouteContext} from '@react-navigation/native';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import type {RouteName} from '@/core/screens';
import type {AnalyticsEvent, EventParams} from '@/services/analytics/events/event';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useUserStatus} from '../useUserStatus';

type SheetName = 'calendar' | 'travelParty';
/** Set where the route's name isn't enough to choose the event names. */
export type AnalyticsContext = 'quickFilters';

/** Logs applying and closing a sheet, on screens that have event names for it. */
export function useSheetEvents(sheet: SheetName, analyticsContext?: AnalyticsContext) {
  const {logEvent} = useAnalytics();
  const userStatus = useUserStatus();
  const sitecode = useNavigationParam('sitecode', '');
  const route = useContext(NavigationRouteContext)?.name ?? '';
  const events = eventsByPlace[analyticsContext ?? route]?.[sheet];
  const place = analyticsContext ? {userStatus} : {sitecode, userStatus};
  return {
    logApply: (values: EventParams) => {
      if (events) logEvent(events.apply, {...place, ...values});
    },
    logClose: (source: 'close_button' | 'swipe_down') => {
      if (events) logEvent(events.close, {...place, source});
    },
  };
}

type SheetEvents = Record<'apply' | 'close', AnalyticsEvent<EventParams>>;

const eventsByPlace: Readonly<Record<string, Record<SheetName, SheetEvents> | undefined>> = {
  quickFilters: {
    calendar: {
      apply: ANALYTICS_EVENT.BOOKING_QF_CALENDAR_APPLY_DATES,
      close: ANALYTICS_EVENT.BOOKING_QF_CALENDAR_CLOSE,
    },
    travelParty: {
      apply: ANALYTICS_EVENT.BOOKING_QF_TRAVELPARTY_APPLY,
      close: ANALYTICS_EVENT.BOOKING_QF_TRAVELPARTY_CLOSE,
    },
  },
  poiDetailsScreen: {
    calendar: {
      apply: ANALYTICS_EVENT.BOOKING_DP_CALENDAR_APPLY_DATES,
      close: ANALYTICS_EVENT.BOOKING_DP_CALENDAR_CLOSE,
    },
    travelParty: {
      apply: ANALYTICS_EVENT.BOOKING_DP_TRAVELPARTY_APPLY,
      close: ANALYTICS_EVENT.BOOKING_DP_TRAVELPARTY_CLOSE,
    },
  },
  poiBookingScreen: {
    calendar: {
      apply: ANALYTICS_EVENT.BOOKING_PITCHES_CALENDAR_APPLY_DATES,
      close: ANALYTICS_EVENT.BOOKING_PITCHES_CALENDAR_CLOSE,
    },
    travelParty: {
      apply: ANALYTICS_EVENT.BOOKING_PITCHES_TRAVELPARTY_APPLY,
      close: ANALYTICS_EVENT.BOOKING_PITCHES_TRAVELPARTY_CLOSE,
    },
  },
} satisfies Partial<Record<RouteName | AnalyticsContext, Record<SheetName, SheetEvents>>>;
