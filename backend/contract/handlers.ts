import type {Locale} from '../world/model';
import type {Backend} from './backend';

/**
 * The functions that answer a service's operations, by name. `Operations` is the client generated
 * from the same document, of which only the types are taken:
 *
 *     import type * as operations from '@/api/search/sdk.gen';
 *
 *     export const places: Handlers<typeof operations> = {
 *       getSearchDestination: ({query, locale}) => [200, findPlace(query.slug, locale)],
 *     };
 */
export type Handlers<Operations> = {
  [Name in keyof Operations]?: Handler<Operations[Name]>;
};

type Handler<Operation> = Operation extends (options: infer Options) => infer Result
  ? (
      question: Question<
        Member<Options, 'path'>,
        Member<Options, 'query'>,
        Member<Options, 'body'>
      >,
    ) => MaybeLater<Answer<Awaited<Result>>>
  : never;

/** Any of them, once the contract stands for the types. */
export type AnyHandler = (question: Question) => MaybeLater<[status: number, answer?: unknown]>;

/** What came, in the types of the contract, and what the services share. */
export interface Question<Path = object, Query = object, Body = unknown> extends Backend {
  path: NonNullable<Path>;
  query: NonNullable<Query>;
  body: Body;
  /** By their names in small letters. */
  headers: Record<string, string>;
  /** Who asks. Reading it refuses with 401 whoever isn't signed in. */
  user: User;
  /** The same for operations that are open to everybody. */
  visitor: User | undefined;
  /** The language to answer in. */
  locale: Locale;
  /** This server's address as the asker knows it: goes before the paths of pictures and pages. */
  origin: string;
}

export interface User {
  id: string;
  email?: string;
  isAnonymous: boolean;
  /** What a custom token said about the account. */
  claims: Record<string, unknown>;
}

/** Most failures are thrown, by `refuse`; those with fields of their own are answered. */
type Answer<Result> = [Success<Result>] extends [void]
  ? [status: number, failure?: Failure<Result>]
  : [status: number, answer: Success<Result> | Failure<Result>];

type Member<Options, Name extends string> =
  NonNullable<Options> extends {[Key in Name]?: infer Value} ? Value : undefined;
type Success<Result> = Result extends {data: infer Data} ? Exclude<Data, undefined> : never;
type Failure<Result> = Result extends {error: infer Body} ? Exclude<Body, undefined> : never;
type MaybeLater<Value> = Value | Promise<Value>;
