import {useEffect} from 'react';
import type {Middleware} from 'redux';
import {useStableCallback} from '../hooks/useStableCallback';
import {
  createActions,
  isAction,
  type Action,
  type ActionOf,
  type AnyActionCreator,
  type DispatchReturns,
} from './actions';
import {useBoundDispatch} from './hooks';

type Subscriber = (action: never) => void;
type Subscription = {topic: string; callback: Subscriber};

/** A topic is an action type. Dispatching `subscribe` returns a function that unsubscribes. */
export const {subscribe, unsubscribe} = createActions('pubsub', {
  subscribe: (topic: string, callback: Subscriber) =>
    ({topic, callback}) as Subscription & DispatchReturns<() => void>,
  unsubscribe: (topic: string, callback: Subscriber): Subscription => ({topic, callback}),
});

/**
 * Calls subscribers asynchronously, after reducers and workflows have handled the action. Ignores
 * errors that a subscriber throws, so that the other subscribers are still called.
 */
export const createPubSubMiddleware = (): Middleware => {
  const subscribers = new Map<string, Set<Subscriber>>();
  const queue: Action[] = [];

  const add = ({topic, callback}: Subscription) => {
    subscribers.set(topic, (subscribers.get(topic) ?? new Set()).add(callback));
  };
  const remove = ({topic, callback}: Subscription) => {
    const callbacks = subscribers.get(topic);
    callbacks?.delete(callback);
    if (callbacks?.size === 0) subscribers.delete(topic);
  };
  const deliver = () => {
    // Subscribers may dispatch more actions. These join the queue, and this loop delivers them.
    for (const action of queue)
      subscribers.get(action.type)?.forEach((notify) => callIgnoringErrors(notify, action));
    queue.length = 0;
  };

  return (store) => (next) => (action) => {
    const result = next(action);
    if (!isAction(action)) return result;
    if (queue.push(action) === 1) setTimeout(deliver, 0);
    if (isActionOf(unsubscribe, action)) remove(action);
    if (!isActionOf(subscribe, action)) return result;
    add(action);
    return () => void store.dispatch(unsubscribe(action.topic, action.callback));
  };
};

const isActionOf = <Creator extends AnyActionCreator>(
  creator: Creator,
  action: Action,
): action is ActionOf<Creator> => action.type === String(creator);

const callIgnoringErrors = (notify: Subscriber, action: Action) => {
  try {
    notify(action as never);
  } catch {}
};

/** Calls back with each action of this type while the component is mounted. */
export function useSubscribe<Creator extends AnyActionCreator>(
  topic: Creator | string,
  callback: (action: ActionOf<Creator>) => void,
  dependencies: readonly unknown[],
) {
  const type = String(topic);
  const doSubscribe = useBoundDispatch(subscribe);
  const notify = useStableCallback(callback, dependencies);
  useEffect(() => doSubscribe(type, notify), [doSubscribe, type, notify]);
}
