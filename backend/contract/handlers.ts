import type {Locale} from '../world/model';
import type {Backend} from './backend';

/**
 * The functions that handle the operations of a service, by operation id. `Operations` is the
 * client that is generated from the same document; only its types are used:
 *
 *     import type * as operations from '@/api/search/sdk.gen';
 *
 *     export const places: Handlers<typeof operations> = {
 *       getSearchDestination: ({query, locale}) => [200, findDestination(query.slug, locale)],
 *     };
 */
export type Handlers<Operations> = {
  [Name in keyof Operations]?: Handler<Operations[Name]>;
};

type Handler<Operation> = Operation extends (options: infer Options) => infer Result
  ? (
      request: ServiceRequest<
        Member<Options, 'path'>,
        Member<Options, 'query'>,
        Member<Options, 'body'>
      >,
    ) => MaybePromise<HandlerResult<Awaited<Result>>>
  : never;

/** Any handler, without its types: at run time, the contract's checks replace them. */
export type AnyHandler = (
  request: ServiceRequest,
) => MaybePromise<[status: number, body?: unknown]>;

/** A request, with the types of the contract, and what the services share. */
export interface ServiceRequest<Path = object, Query = object, Body = unknown> extends Backend {
  path: NonNullable<Path>;
  query: NonNullable<Query>;
  body: Body;
  /** By name, in lower case. */
  headers: Record<string, string>;
  /** The user who sent the request. Reading it without a valid token refuses the request (401). */
  user: User;
  /** The same user, but undefined without a valid token. For operations that don't require one. */
  optionalUser: User | undefined;
  /** The language of the response. */
  locale: Locale;
  /** This server's URL as the client sees it, for full URLs of pictures and pages. */
  origin: string;
}

export interface User {
  id: string;
  email?: string;
  isAnonymous: boolean;
  /** All claims of the token, such as `roles`. */
  claims: Record<string, unknown>;
}

/** A handler's result. Failures are thrown by `refuse`, unless they have fields of their own. */
type HandlerResult<Result> = [Success<Result>] extends [void]
  ? [status: number, failure?: Failure<Result>]
  : [status: number, body: Success<Result> | Failure<Result>];

type Member<Options, Name extends string> =
  NonNullable<Options> extends {[Key in Name]?: infer Value} ? Value : undefined;
type Success<Result> = Result extends {data: infer Data} ? Exclude<Data, undefined> : never;
type Failure<Result> = Result extends {error: infer Body} ? Exclude<Body, undefined> : never;
type MaybePromise<Value> = Value | Promise<Value>;
