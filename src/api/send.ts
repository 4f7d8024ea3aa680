import type {AxiosInstance, AxiosRequestConfig} from 'axios';
import {call, select} from 'typed-redux-saga';
import {getIdToken} from '@/core/auth';

export interface RequestOptions extends AxiosRequestConfig {
  headers?: Record<string, string>;
  params?: Record<string, unknown>;
  /** Sends the user's token. Without one the request goes out all the same, and the server decides. */
  withAuthentication?: boolean;
  /** Asks for the language of the app, unless it is switched off. */
  withLocale?: boolean;
}

/** The common half of both API wrappers. What `options` say wins over `defaults`. */
export function* send<Answer>(
  client: AxiosInstance,
  defaults: AxiosRequestConfig,
  {withAuthentication = false, headers, params, ...settings}: RequestOptions,
) {
  const token = withAuthentication && (yield* select(getIdToken));
  const config = {
    ...defaults,
    withCredentials: withAuthentication,
    headers: {...headers, ...(token && {Authorization: `Bearer ${token}`})},
    params: inOrder(params),
    ...settings,
  };
  return yield* call(() => client.request<Answer>(config));
}

/** By character code, so that the same question always has the same address. */
const inOrder = (params: Record<string, unknown> = {}) =>
  Object.fromEntries(
    Object.keys(params)
      .sort()
      .map((name) => [name, params[name]]),
  );
