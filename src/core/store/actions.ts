import type {Middleware} from 'redux';

export type Action = {readonly type: string};

/** Creates actions of one type. `String(creator)` is that type. */
export interface ActionCreator<Args extends unknown[], Fields> {
  (...args: Args): Action & Fields;
  toString(): string;
}
export type AnyActionCreator = ActionCreator<never[], unknown>;
export type ActionOf<Creator extends AnyActionCreator> = ReturnType<Creator>;

declare const result: unique symbol;
/** Marks an action whose dispatch gives something else than the action itself. */
export type DispatchReturns<Result> = {readonly [result]: Result};
/** Marks an action whose dispatch gives a promise of the success action. */
export type RequestAction<Success> = DispatchReturns<Promise<Success>>;
type DispatchResult<A> = A extends DispatchReturns<infer Result> ? Result : A;

/**
 * Added to each request before workflows get it. Calling one of the two settles the promise that
 * the request's dispatch has returned.
 */
type Resolvers<Resolve extends unknown[], Success, Reject extends unknown[], Fail> = {
  resolve: (...args: Resolve) => Action & Success;
  reject: (...args: Reject) => Action & Fail;
};

export type Dispatch = <A extends Action>(action: A) => DispatchResult<A>;

type PayloadCreator<Args extends unknown[], Fields> = (...args: Args) => Fields;

/** A factory of plain action creators; types of different domains never collide. */
export const createActionDomain =
  (domain: string) =>
  <Args extends unknown[], Fields>(
    name: string,
    payload: PayloadCreator<Args, Fields>,
  ): ActionCreator<Args, Fields> => {
    const type = `${domain}/${name}`;
    const create = (...args: Args) => ({...payload(...args), type});
    return Object.assign(create, {toString: () => type});
  };

type PayloadCreators = Record<string, PayloadCreator<never[], unknown>>;
type ActionCreators<P extends PayloadCreators> = {
  [Name in keyof P]: ActionCreator<Parameters<P[Name]>, ReturnType<P[Name]>>;
};

/** Several plain action creators of one domain, under their names. */
export const createActions = <P extends PayloadCreators>(domain: string, payloads: P) => {
  const create = createActionDomain(domain);
  const entries = Object.entries(payloads).map(([name, payload]) => [name, create(name, payload)]);
  return Object.fromEntries(entries) as ActionCreators<P>;
};

type OutcomeCreators = {
  success: ActionCreator<unknown[], unknown>;
  fail: ActionCreator<unknown[], unknown>;
};
/**
 * The creators of each request's success and fail actions, by the request's type. An action whose
 * type is listed here is a request.
 */
const outcomeCreatorsByType = new Map<string, OutcomeCreators>();

/** A factory of requests: each comes as [request, success, fail]. */
export const createResolvableActionsDomain = (domain: string) => {
  const create = createActionDomain(domain);
  return <
    Init extends unknown[],
    Fields,
    Resolve extends unknown[],
    Success,
    Reject extends unknown[],
    Fail,
  >(
    name: string,
    payloads: {
      init: PayloadCreator<Init, Fields>;
      resolve: PayloadCreator<Resolve, Success>;
      reject: PayloadCreator<Reject, Fail>;
    },
  ) => {
    const request = create(name, payloads.init);
    const success = create(`${name}/success`, payloads.resolve);
    const fail = create(`${name}/fail`, payloads.reject);
    outcomeCreatorsByType.set(String(request), {success, fail} as unknown as OutcomeCreators);
    return [request, success, fail] as unknown as [
      ActionCreator<
        Init,
        Fields & Resolvers<Resolve, Success, Reject, Fail> & RequestAction<Action & Success>
      >,
      ActionCreator<Resolve, Success>,
      ActionCreator<Reject, Fail>,
    ];
  };
};

export const isAction = (value: unknown): value is Action =>
  typeof value === 'object' && value !== null && typeof (value as Action).type === 'string';

/** The error itself. Awaiting a failed request throws its fail action, which contains the error. */
export const errorOf = (failure: unknown) =>
  isAction(failure) && 'error' in failure ? failure.error : failure;

/**
 * Makes the dispatch of a request return a promise, which the request's `resolve` or `reject`
 * settles. Nobody has to catch its rejection: workflows dispatch many requests without awaiting.
 */
export const resolvableMiddleware: Middleware = () => (next) => (action) => {
  const outcomeCreators = isAction(action) ? outcomeCreatorsByType.get(action.type) : undefined;
  if (!outcomeCreators) return next(action);
  let request = action;
  const outcome = new Promise((resolvePromise, rejectPromise) => {
    request = {
      ...(action as Action),
      resolve: createAndSettle(outcomeCreators.success, resolvePromise),
      reject: createAndSettle(outcomeCreators.fail, rejectPromise),
    };
  });
  outcome.catch(() => {});
  // Outside the promise, so that the caller of `dispatch` gets errors that a reducer throws.
  next(request);
  return outcome;
};

const createAndSettle =
  (create: OutcomeCreators[keyof OutcomeCreators], settle: (outcome: Action) => void) =>
  (...args: unknown[]) => {
    const outcome = create(...args);
    settle(outcome);
    return outcome;
  };
