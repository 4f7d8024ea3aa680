import {useCallback} from 'react';
import {useFocusEffect} from '@react-navigation/native';
import type {AnalyticsEvent} from '@/services/analytics/events/event';
import {useAnalytics} from '@/services/analytics/useAnalytics';

/** Tells analytics each time the tab comes into view. */
export function useLogOnFocus(event: AnalyticsEvent) {
  const {logEvent} = useAnalytics();
  useFocusEffect(useCallback(() => void logEvent(event), [logEvent, event]));
}
