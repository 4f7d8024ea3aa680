import {createActionDomain, type Action} from '@/core/store/actions';
import type {AnalyticsEvent, EventParams, NoParams} from './events/event';

const createAction = createActionDomain('analytics');

/** `params` can be omitted only if the event doesn't require any. */
export type LogEvent<Result> = <Params extends EventParams = NoParams>(
  eventName: AnalyticsEvent<Params>,
  ...params: NoParams extends Params ? [params?: NoInfer<Params>] : [params: NoInfer<Params>]
) => Result;
type EventAction = Action & {eventName: AnalyticsEvent<EventParams>; params?: EventParams};

export const logEvent: LogEvent<EventAction> = createAction(
  'logEvent',
  (eventName: AnalyticsEvent<EventParams>, params?: EventParams) => ({eventName, params}),
);
export const logRoute = createAction('logRoute', (routeName: string) => ({routeName}));
/** No screen uses this yet. */
export const setUserProperties = createAction(
  'setUserProperties',
  (properties: Record<string, string | null>) => ({properties}),
);
export const setUserID = createAction('setUserID', (userID: string) => ({userID}));
