import {createActionDomain} from '@/core/store/actions';
import type {AnalyticsEvent, EventParams} from './events';

const createAction = createActionDomain('analytics');

export const logEvent = createAction(
  'logEvent',
  (eventName: AnalyticsEvent, params?: EventParams) => ({eventName, params}),
);
export const logRoute = createAction('logRoute', (routeName: string) => ({routeName}));
export const setUserProperties = createAction(
  'setUserProperties',
  (properties: Record<string, string | null>) => ({properties}),
);
/** Without an id nobody is signed in yet. */
export const setUserID = createAction('setUserID', (userID: string | undefined) => ({userID}));
