import {useBoundDispatch} from '@/core/store/hooks';
import {logEvent, logRoute} from './analyticsActions';

export const useAnalytics = () => ({
  logEvent: useBoundDispatch(logEvent),
  logRoute: useBoundDispatch(logRoute),
});
