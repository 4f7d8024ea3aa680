import type {Task} from 'redux-saga';
import {call, cancelled, fork, put, take, takeEvery, takeLatest} from 'typed-redux-saga';
import {log} from '../log';
import {errorOf, type Action, type ActionCreator, type AnyActionCreator} from './actions';

export type Workflow = (...args: never[]) => Generator;

type Rejectable = {reject: (error: unknown) => Action};
type CreateFailAction<Request> = (request: Request, error: unknown) => Action;

/**
 * Handles requests of this type in parallel. If a handler throws, only its own request is rejected.
 * `createFailAction` creates the fail action, if that needs more than the error.
 */
export function takeEveryRequest<Args extends unknown[], Fields extends Rejectable>(
  request: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
): ReturnType<typeof takeEvery>;
export function takeEveryRequest<Args extends unknown[], Fields>(
  request: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
  createFailAction: CreateFailAction<Action & Fields>,
): ReturnType<typeof takeEvery>;
export function takeEveryRequest(
  request: AnyActionCreator,
  handle: (request: never) => Generator,
  createFailAction: CreateFailAction<never> = rejectWithError,
) {
  return takeEvery(String(request), withRejection(handle, createFailAction));
}

/**
 * A newer request of this type cancels the one in progress. A request whose handler is cancelled or
 * throws is rejected, so that its callers don't wait for ever.
 */
export const takeLatestRequest = <Args extends unknown[], Fields extends Rejectable>(
  request: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
) => takeLatest(String(request), withRejection(handle, rejectWithError));

/** While a request of this type is in progress, newer ones are rejected at once. */
export const takeLeadingRequest = <Args extends unknown[], Fields extends Rejectable>(
  request: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
) =>
  fork(function* () {
    let running: Task | undefined;
    while (true) {
      const action = yield* take<Action & Fields>(String(request));
      if (running?.isRunning()) action.reject(new Error(`${action.type} is already in progress`));
      else running = yield* fork(withRejection(handle, rejectWithError), action);
    }
  });

const rejectWithError: CreateFailAction<Rejectable> = ({reject}, error) => reject(error);

const withRejection = <Request extends Action>(
  handle: (request: Request) => Generator,
  createFailAction: CreateFailAction<Request>,
) =>
  function* (request: Request) {
    try {
      yield* call(handle, request);
    } catch (failure) {
      const error = errorOf(failure);
      // A fail action comes from another request. Only that request's handler logs its error.
      if (error === failure) log.error(`@workflow/${request.type}`, error);
      yield* put(createFailAction(request, error));
    } finally {
      if (yield* cancelled())
        createFailAction(request, new Error(`${request.type} was replaced by a newer request`));
    }
  };

/**
 * Logs an error that the workflow doesn't catch, so that the other workflows go on. It needs
 * `call`: with `yield* workflow()`, errors of forked tasks couldn't be caught here.
 */
export const withErrorLogging = (name: string, workflow: Workflow): Workflow =>
  function* (...args) {
    try {
      yield* call(workflow, ...args);
    } catch (error) {
      log.error(`@workflow/${name}`, error);
    }
  };
