import {record, recordQuietly} from './recorder';
import type {InAppAction, Messaging, PushStatus} from './types';

/** What the phone or browser itself says about push messages. */
export type SystemPush = {status(): PushStatus; ask(): Promise<PushStatus>};

export function createMessaging(system: SystemPush): Messaging {
  const listeners = new Set<(action: InAppAction) => void>();

  /** In-app messages come in answer to what the traveller does. */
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
