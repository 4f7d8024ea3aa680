import type {Task} from 'redux-saga';
import {call, cancelled, fork, put, take, takeLatest} from 'typed-redux-saga';
import {log} from '../log';
import type {Action, ActionCreator} from './actions';

export type Workflow = (...args: never[]) => Generator;

type Rejectable = {reject: (error: unknown) => Action};

/**
 * Latest wins: a newer request of this kind cancels the run in progress.
 * Whoever waits gets an answer: also when the run was cancelled, or an error escaped it.
 */
export const takeLatestRequest = <Args extends unknown[], Fields extends Rejectable>(
  request: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
) => takeLatest(String(request), answering(handle));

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
      else running = yield* fork(answering(handle), action);
    }
  });

const answering = <Request extends Action & Rejectable>(handle: (request: Request) => Generator) =>
  function* (request: Request) {
    try {
      yield* call(handle, request);
    } catch (error) {
      log.error(`@workflow/${request.type}`, error);
      yield* put(request.reject(error));
    } finally {
      if (yield* cancelled()) request.reject(new Error(`${request.type} was asked for anew`));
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
