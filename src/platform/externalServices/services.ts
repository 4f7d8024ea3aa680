import {createAnalytics} from './analytics';
import {createCrashes} from './crashes';
import {createMessaging, type SystemPushPermission} from './messaging';
import {record} from './recorder';
import {createRemoteConfig} from './remoteConfig';
import type {Attribution, ExternalServices, Performance} from './types';

/**
 * These services need accounts and SDKs, which no build has yet. Until then each call goes to the
 * mock backend, where tests can read it. An SDK replaces its service in `index.ts`, for phones only:
 * `{...createExternalServices(push), analytics: createSdkAnalytics()}`.
 */
export const createExternalServices = (push: SystemPushPermission): ExternalServices => ({
  analytics: createAnalytics(),
  crashes: createCrashes(),
  performance,
  remoteConfig: createRemoteConfig(),
  messaging: createMessaging(push),
  attribution,
});

const recorded = async (service: string, call: string, params: unknown) => {
  await record(service, call, params);
};

const attribution: Attribution = {
  start: (apps) => recorded('attribution', 'start', apps),
  send: (name) => recorded('attribution', 'send', {name}),
};

const performance: Performance = {
  async startHttpMetric(url, method) {
    const startedAt = Date.now();
    const metric: {status?: number; contentType?: string} = {};
    return {
      setStatus: (code) => void (metric.status = code),
      setContentType: (type) => void (metric.contentType = type),
      stop: () =>
        recorded('performance', 'httpMetric', {
          url,
          method,
          ...metric,
          durationMs: Date.now() - startedAt,
        }),
    };
  },
};
