import type {Task} from 'redux-saga';
import {call, cancelled, fork, put, take, takeEvery, takeLatest} from 'typed-redux-saga';
import {log} from '../log';
import {errorOf, type Action, type ActionCreator, type AnyActionCreator} from './actions';

export type Workflow = (...args: never[]) => Generator;

type Rejectable = {reject: (error: unknown) => Action};
type Refuse<Request> = (request: Request, error: unknown) => Action;

/**
 * Handles requests of this type in parallel. If a handler throws, only its own request is rejected.
 * `refuse` creates the fail action, if that needs more than the error.
 */
export function takeEveryRequest<Args extends unknown[], Fields extends Rejectable>(
  request: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
): ReturnType<typeof takeEvery>;
export function takeEveryRequest<Args extends unknown[], Fields>(
  request: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
  refuse: Refuse<Action & Fields>,
): ReturnType<typeof takeEvery>;
export function takeEveryRequest(
  request: AnyActionCreator,
  handle: (request: never) => Generator,
  refuse: Refuse<never> = withError,
) {
  return takeEvery(String(request), answering(handle, refuse));
}

/**
 * A newer request of this type cancels the one in progress. A request whose handler is cancelled or
 * throws is rejected, so that its callers don't wait for ever.
 */
export const takeLatestRequest = <Args extends unknown[], Fields extends Rejectable>(
  request: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
) => takeLatest(String(request), answering(handle, withError));

/** While a request of this type is in progress, newer ones are rejected at once. */
export const takeLeadingRequest = <Args extends unknown[], Fields extends Rejectable>(
  request: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
) =>
  fork(function* () {
    let running: Task | undefined;
    while (true) {
      const action = yield* take<Action & Fields>(String(request));
      if (running?.isRunning()) action.reject(new Error(`${action.type} is already under way`));
      else running = yield* fork(answering(handle, withError), action);
    }
  });

const withError: Refuse<Rejectable> = ({reject}, error) => reject(error);

const answering = <Request extends Action>(
  handle: (request: Request) => Generator,
  refuse: Refuse<Request>,
) =>
  function* (request: Request) {
    try {
      yield* call(handle, request);
    } catch (failure) {
      const error = errorOf(failure);
      // A fail action comes from another request. Only that request's handler logs its error.
      if (error === failure) log.error(`@workflow/${request.type}`, error);
      yield* put(refuse(request, error));
    } finally {
      if (yield* cancelled()) refuse(request, new Error(`${request.type} was asked for anew`));
    }
  };

/**
 * Logs an error that the workflow doesn't catch, so that the other workflows go on. It needs
 * `call`: with `yield* workflow()`, errors of forked tasks couldn't be caught here.
 */
export const guarded = (name: string, workflow: Workflow): Workflow =>
  function* (...args) {
    try {
      yield* call(workflow, ...args);
    } catch (error) {
      log.error(`@workflow/${name}`, error);
    }
  };
