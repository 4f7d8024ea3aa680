import type {AxiosInstance, AxiosRequestConfig} from 'axios';
import {call, select} from 'typed-redux-saga';
import {getIdToken} from '@/core/auth';

export interface RequestOptions extends AxiosRequestConfig {
  headers?: Record<string, string>;
  params?: Record<string, unknown>;
  /** Sends the user's token. If there is none, the request is sent without it. */
  withAuthentication?: boolean;
  /** Asks for a response in the app's language. True by default. */
  withLocale?: boolean;
}

/** The common part of `requestV1` and `requestV2`. The caller's options override `defaults`. */
export function* send<Data>(
  client: AxiosInstance,
  defaults: AxiosRequestConfig,
  {withAuthentication = false, headers, params, ...settings}: RequestOptions,
) {
  const token = withAuthentication && (yield* select(getIdToken));
  const config = {
    ...defaults,
    withCredentials: withAuthentication,
    headers: {...headers, ...(token && {Authorization: `Bearer ${token}`})},
    params: sortByName(params),
    ...settings,
  };
  return yield* call(() => client.request<Data>(config));
}

/** Sorts the parameters, so that the same request always has the same URL. */
const sortByName = (params: Record<string, unknown> = {}) =>
  Object.fromEntries(
    Object.keys(params)
      .sort()
      .map((name) => [name, params[name]]),
  );
