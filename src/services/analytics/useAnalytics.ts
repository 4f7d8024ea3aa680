import {useBoundDispatch} from '@/core/store/hooks';
import {logEvent, logRoute, type LogEvent} from './analyticsActions';

export const useAnalytics = () => ({
  logEvent: useBoundDispatch(logEvent) as LogEvent<unknown>,
  logRoute: useBoundDispatch(logRoute),
});
