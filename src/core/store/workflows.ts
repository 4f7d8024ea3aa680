import type {Task} from 'redux-saga';
import {call, cancelled, fork, put, take, takeEvery, takeLatest} from 'typed-redux-saga';
import {log} from '../log';
import {errorOf, type Action, type ActionCreator, type AnyActionCreator} from './actions';

export type Workflow = (...args: never[]) => Generator;

type Rejectable = {reject: (error: unknown) => Action};
type Refuse<Request> = (request: Request, error: unknown) => Action;

/**
 * Requests of this kind may overlap, and what fails is the answer to its own request only. `refuse`
 * gives that answer where it says more than the error.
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
 * Latest wins: a newer request of this kind cancels the run in progress.
 * Whoever waits gets an answer: also when the run was cancelled, or an error escaped it.
 */
export const takeLatestRequest = <Args extends unknown[], Fields extends Rejectable>(
  request: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
) => takeLatest(String(request), answering(handle, withError));

/** First wins: a request of this kind that comes while another is handled is refused at once. */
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
      // A fail action is the answer to another request, which has logged it.
      if (error === failure) log.error(`@workflow/${request.type}`, error);
      yield* put(refuse(request, error));
    } finally {
      if (yield* cancelled()) refuse(request, new Error(`${request.type} was asked for anew`));
    }
  };

/**
 * Runs a workflow for itself: an error that escapes it is logged and ends nothing else.
 * It has to be called, not delegated to: errors of what it forks can only be caught around a call.
 */
export const guarded = (name: string, workflow: Workflow): Workflow =>
  function* (...args) {
    try {
      yield* call(workflow, ...args);
    } catch (error) {
      log.error(`@workflow/${name}`, error);
    }
  };
