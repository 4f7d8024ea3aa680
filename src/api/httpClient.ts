import axios, {AxiosHeaders, type AxiosRequestConfig, type InternalAxiosRequestConfig} from 'axios';
import {get, type ConfigKey} from '@/core/configRegistry';
import {withoutQuery} from '@/core/log';

const OWN_SERVICES = [
  'API_URL',
  'API_URL_V2',
  'SEARCH_PROXY_BASE_URL',
  'OFFLINE_BASE_URL',
] satisfies ConfigKey[];

declare module 'axios' {
  interface AxiosRequestConfig {
    /** What logs and measurements call an address that itself would tell them too much. */
    publicName?: string;
  }
}

/**
 * A client that keeps secrets: tokens go to our own services only, and its errors, which end up in
 * logs and crash reports, hold the whole answer but nothing that was sent.
 */
export function createHttpClient() {
  const client = axios.create();
  // The interceptor that was added first sees a request last: nothing can slip in a token after it.
  client.interceptors.request.use((config) => {
    if (!isOwnService(client.getUri(config))) config.headers.delete('Authorization');
    return config;
  });
  client.interceptors.response.use(undefined, (error) => Promise.reject(withoutRequest(error)));
  return client;
}

const isOwnService = (address: string) => {
  const origin = originOf(address);
  return !!origin && OWN_SERVICES.some((key) => originOf(get(key)) === origin);
};

/** Scheme, host and port. */
const originOf = (address = '') => {
  try {
    return new URL(address).origin;
  } catch {
    return undefined;
  }
};

/** The same error: callers may compare it. */
const withoutRequest = (error: unknown) => {
  if (!axios.isAxiosError(error)) return error;
  delete error.request;
  delete error.event; // It leads to the request too.
  if (error.config) error.config = nameOnly(error.config);
  if (error.response) {
    delete error.response.request;
    error.response.config = nameOnly(error.response.config);
  }
  return error;
};

/** How a request may be spoken of. */
export const getPublicName = ({publicName, url = ''}: AxiosRequestConfig) =>
  publicName ?? withoutQuery(url);

const nameOnly = (config: InternalAxiosRequestConfig) => ({
  method: config.method,
  baseURL: config.baseURL,
  url: getPublicName(config),
  metadata: config.metadata,
  headers: new AxiosHeaders(),
});
