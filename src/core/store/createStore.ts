import {
  applyMiddleware,
  combineReducers,
  compose as composeEnhancers,
  legacy_createStore,
  type Middleware,
  type Reducer,
  type Store,
  type StoreEnhancer,
} from 'redux';
import createSagaMiddleware, {type SagaMiddlewareOptions, type Task} from 'redux-saga';
import {fork} from 'typed-redux-saga';
import {resolvableMiddleware, type Action, type Dispatch} from './actions';
import type {RootState} from './draftReducer';
import {createPubSubMiddleware} from './pubSub';
import {withErrorLogging, type Workflow} from './workflows';

export type ReducerMap = Readonly<Record<string, (state: never, action: Action) => unknown>>;
export type WorkflowMap = Readonly<Record<string, Workflow>>;

/** The type of its `dispatch` knows what each kind of action returns. */
type StateStore = {dispatch: Dispatch} & Store<RootState, Action>;

export type StoreOptions = {
  reducer: Reducer<RootState, Action>;
  workflow?: () => Generator;
  initialState?: RootState;
  enhancers?: readonly StoreEnhancer[];
  /** They see each action before everything else does. */
  middlewares?: readonly Middleware[];
  workflowMiddlewareOptions?: SagaMiddlewareOptions;
  compose?: typeof composeEnhancers;
};

/** Creates the store and starts its workflow, so that the workflow misses no action. */
export function createStore({
  reducer,
  workflow,
  initialState = {},
  enhancers = [],
  middlewares = [],
  workflowMiddlewareOptions = {},
  compose = composeEnhancers,
}: StoreOptions) {
  assert(isRecord(initialState), '"initialState" must be an object');
  assert(isFunction(reducer), '"reducer" must be a function');
  assert(workflow === undefined || isFunction(workflow), '"workflow" must be a function');
  assert(isRecord(workflowMiddlewareOptions), '"workflowMiddlewareOptions" must be an object');
  assert(Array.isArray(enhancers), '"enhancers" must be an array');
  assert(Array.isArray(middlewares), '"middlewares" must be an array');
  assert(isFunction(compose), '"compose" must be a function');

  const workflowMiddleware = createSagaMiddleware(workflowMiddlewareOptions);
  const chain = applyMiddleware(
    ...middlewares,
    resolvableMiddleware,
    createPubSubMiddleware(),
    workflowMiddleware,
  );
  const enhance = compose(chain, ...enhancers) as StoreEnhancer;
  const store = legacy_createStore(reducer, initialState, enhance) as StateStore;
  const workflowTask: Task | undefined = workflow && workflowMiddleware.run(workflow);
  return {store, workflowTask};
}

/** Combines both maps into one reducer. If both have the same key, `own` wins. */
export function createRootReducer(shared: ReducerMap = {}, own: ReducerMap = {}) {
  assert(isRecord(shared) && isRecord(own), 'Reducers must be a plain object');
  // Redux requires at least one reducer, and both maps may be empty.
  const test = () => 'test';
  return combineReducers({...shared, ...own, test} as Record<string, Reducer>) as Reducer<
    RootState,
    Action
  >;
}

/**
 * Starts the workflows of both maps. If both have the same key, `own` wins. If a workflow fails,
 * the others go on.
 */
export function createRootWorkflow(
  shared: WorkflowMap = {},
  own: WorkflowMap = {},
  ...args: unknown[]
) {
  assert(isRecord(shared) && isRecord(own), 'Workflows must be a plain object');
  return function* rootWorkflow() {
    for (const [name, workflow] of Object.entries({...shared, ...own})) {
      yield* fork(withErrorLogging(name, workflow), ...(args as never[]));
    }
  };
}

function assert(holds: boolean, message: string): asserts holds {
  if (!holds) throw new Error(message);
}

const isFunction = (value: unknown) => typeof value === 'function';
const isRecord = (value: unknown) =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
