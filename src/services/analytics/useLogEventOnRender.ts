import {useEffect} from 'react';
import type {AnalyticsEvent, EventParams} from './events/event';
import {useAnalytics} from './useAnalytics';

type Event<Params extends EventParams> = {
  eventName: AnalyticsEvent<Params>;
  eventData?: Params;
};

/** Logs an event on mount, and again whenever one of `extraDependencies` changes. */
export function useLogEventOnRender<Params extends EventParams>(
  {eventName, eventData}: Event<Params>,
  extraDependencies: readonly unknown[] = [],
) {
  const {logEvent} = useAnalytics();
  useEffect(() => {
    logEvent<EventParams>(eventName, eventData ?? {});
    // oxlint-disable-next-line react/exhaustive-deps -- the caller names what `eventData` depends on
  }, [logEvent, ...extraDependencies]);
}
