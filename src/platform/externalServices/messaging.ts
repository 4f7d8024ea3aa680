import {record, recordQuietly} from './recorder';
import type {InAppAction, Messaging, PushStatus} from './types';

/** The phone's or browser's own permission for push messages. */
export type SystemPushPermission = {status(): PushStatus; ask(): Promise<PushStatus>};

export function createMessaging(system: SystemPushPermission): Messaging {
  const listeners = new Set<(action: InAppAction) => void>();

  /** The response can contain the action of an in-app message, which the listeners get. */
  const send = async (call: string, params: unknown) => {
    const action = (await record('messaging', call, params))?.inAppAction;
    if (action) listeners.forEach((listener) => listener(action));
  };

  return {
    start: (settings) => send('start', settings),
    identify: (userId, traits) => send('identify', {userId, traits}),
    track: (name, params) => send('track', {name, params}),
    screen: (name) => send('screen', {name}),
    onInAppAction(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    dismissInAppMessage: () => recordQuietly('messaging', 'dismissInAppMessage'),
    pushStatus: async () =>
      (await record('messaging', 'pushStatus'))?.pushStatus ?? system.status(),
    askPush: async (ios) =>
      (await record('messaging', 'askPush', {ios}))?.pushStatus ?? system.ask(),
  };
}
