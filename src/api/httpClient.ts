import axios, {AxiosHeaders, type AxiosRequestConfig, type InternalAxiosRequestConfig} from 'axios';
import {get, type ConfigKey} from '@/core/configRegistry';
import {withoutQuery} from '@/core/log';
import {REQUEST_TIMEOUT_MS} from './timeouts';

const OWN_SERVICES = [
  'API_URL',
  'API_URL_V2',
  'SEARCH_PROXY_BASE_URL',
  'OFFLINE_BASE_URL',
] satisfies ConfigKey[];

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Replaces the URL in logs and measurements if the URL itself contains private data. */
    nameForLogs?: string;
  }
}

/**
 * Creates a client that leaks no secrets. It sends tokens to our own services only. Its errors,
 * which may end up in logs, contain the response, but no headers or body of the request.
 */
export function createHttpClient() {
  const client = axios.create({timeout: REQUEST_TIMEOUT_MS});
  // Axios runs the first added request interceptor last, so no other one can add a token after it.
  client.interceptors.request.use((config) => {
    if (!isOwnService(client.getUri(config))) config.headers.delete('Authorization');
    return config;
  });
  client.interceptors.response.use(undefined, (error) => Promise.reject(withoutRequest(error)));
  return client;
}

const isOwnService = (url: string) => {
  const origin = originOf(url);
  return !!origin && OWN_SERVICES.some((key) => originOf(get(key)) === origin);
};

/** Scheme, host and port. */
const originOf = (url = '') => {
  try {
    return new URL(url).origin;
  } catch {
    return undefined;
  }
};

/** Changes the error itself instead of copying it, because callers may compare it. */
const withoutRequest = (error: unknown) => {
  if (!axios.isAxiosError(error)) return error;
  delete error.request;
  delete error.event; // It refers to the request, too.
  if (error.config) error.config = redactConfig(error.config);
  if (error.response) {
    delete error.response.request;
    error.response.config = redactConfig(error.response.config);
  }
  return error;
};

/** The request's URL as logs and measurements may show it. */
export const getNameForLogs = ({nameForLogs, url = ''}: AxiosRequestConfig) =>
  nameForLogs ?? withoutQuery(url);

const redactConfig = (config: InternalAxiosRequestConfig) => ({
  method: config.method,
  baseURL: config.baseURL,
  url: getNameForLogs(config),
  metadata: config.metadata,
  headers: new AxiosHeaders(),
});
