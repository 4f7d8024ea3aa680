import type {AxiosResponse, InternalAxiosRequestConfig} from 'axios';
import {loadAuth} from '@/platform/auth';
import {externalServices} from '@/platform/externalServices';
import type {HttpMetric} from '@/platform/externalServices/types';
import {createHttpClient, getNameForLogs} from './httpClient';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Measures the time from sending the request to its response. */
    metadata?: {httpMetric: Promise<HttpMetric | undefined>};
  }
}

/** For API v1 and for directions, which have no generated client. */
export const apiHttpClient = createHttpClient();

apiHttpClient.interceptors.request.use(async (config) => {
  await renewToken(config.headers);
  config.metadata = {httpMetric: startMetric(config)};
  return config;
});

apiHttpClient.interceptors.response.use(
  (response) => {
    finishMetric(response);
    return response;
  },
  (error) => {
    if (error.response) finishMetric(error.response);
    return Promise.reject(error);
  },
);

/** Replaces the caller's token with a valid one, or removes it if nobody is signed in. */
const renewToken = async (headers: InternalAxiosRequestConfig['headers']) => {
  if (!headers.get('Authorization')) return;
  const token = await (await loadAuth()).getIdToken();
  if (token === null) headers.delete('Authorization');
  else if (token) headers.set('Authorization', `Bearer ${token}`);
};

// Nothing awaits the measuring, and its errors are ignored, so that no request suffers from it.

const startMetric = (config: InternalAxiosRequestConfig) => {
  const {method = 'get'} = config;
  return externalServices.performance
    .startHttpMetric(getNameForLogs(config), method.toUpperCase())
    .catch(() => undefined);
};

const finishMetric = ({config, status, headers}: AxiosResponse) => {
  const finish = async () => {
    const metric = await config.metadata?.httpMetric;
    metric?.setStatus(status);
    metric?.setContentType(String(headers['content-type'] ?? ''));
    await metric?.stop();
  };
  finish().catch(() => {});
};
