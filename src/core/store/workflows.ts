import {call, cancelled, put, takeLatest} from 'typed-redux-saga';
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
) =>
  takeLatest(String(request), function* (action: Action & Fields) {
    try {
      yield* call(handle, action);
    } catch (error) {
      log.error(`@workflow/${action.type}`, error);
      yield* put(action.reject(error));
    } finally {
      if (yield* cancelled()) action.reject(new Error(`${action.type} was asked for anew`));
    }
  });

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
