import {call, delay, put, putResolve, race, select} from 'typed-redux-saga';
import {initialize, initializeAuthDependents} from '@/core/appActions';
import * as auth from '@/core/auth';
import * as configs from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import * as network from '@/core/network/networkSlice';
import {useSetupRemoteConfig} from '@/core/remoteFlags';
import {errorOf, type Action} from '@/core/store/actions';
import {takeLatestRequest} from '@/core/store/workflows';
import * as i18n from '@/i18n/i18nActions';
import {firstMapReady} from '@/map/firstMapReady';
import * as offline from '@/offline/offlineSlice';
import {setUserID} from '@/services/analytics/analyticsActions';
import * as customerio from '@/services/customerio/customerioActions';
import * as notifications from '@/services/notifications/notificationsSlice';
import * as privacy from '@/services/privacy/privacySlice';

type Step = {
  /** Names the step in the log. */
  tag: string;
  /** Sent one after the other; a failure skips the rest of the step. */
  requests: (() => Action)[];
  /** If it fails, the start of the app fails. */
  isRequired?: boolean;
};

/** The order matters: `i18n` needs the stored settings, and `auth` needs the language. */
const steps: Step[] = [
  {
    tag: '@domain/app:configs',
    requests: [configs.initialize, configs.updateAppOpenedCounter],
  },
  {tag: '@domain/app:i18n', requests: [i18n.initialize]},
  {tag: '@domain/app:network', requests: [network.initialize], isRequired: true},
  {tag: '@domain/auth', requests: [auth.initialize], isRequired: true},
  {tag: '@domain/app:privacy', requests: [privacy.initialize], isRequired: true},
  {tag: '@domain/customerio', requests: [customerio.initialize]},
];

/** Initializes the app, and, for each new user or token, everything that depends on them. */
export function* appWorkflow() {
  yield* takeLatestRequest(initialize, function* (request) {
    for (const {tag, requests, isRequired} of steps) {
      try {
        for (const create of requests) yield* putResolve(create());
      } catch (failure) {
        const error = errorOf(failure);
        log.error(tag, error instanceof Error ? error.message : error);
        if (isRequired) return yield* put(request.reject(error));
      }
    }
    // Not awaited, because the start doesn't need the push permission.
    yield* runWithErrorLogging('@domain/app:notifications', () => put(notifications.initialize()));
    yield* put(request.resolve());
  });

  yield* takeLatestRequest(initializeAuthDependents, function* (request) {
    yield* runWithErrorLogging('@domain/app:analytics', function* () {
      const id = yield* select(auth.getId);
      if (id) yield* put(setUserID(id));
    });
    yield* runWithErrorLogging('Failed to initialize remote config:', () =>
      call(useSetupRemoteConfig),
    );
    yield* put(request.resolve());
    yield* runWithErrorLogging('@domain/app:offline', loadDownloadedCountries);
  });
}

/** In ms. The first page may have no map at all. */
const MAP_TIMEOUT_MS = 5000;

/** Reads the downloaded countries. Online, it waits for the first map, which it would slow down. */
function* loadDownloadedCountries() {
  const mode = yield* select(network.getNetworkMode);
  if (mode !== network.NetworkMode.OFFLINE) {
    yield* race([call(() => firstMapReady), delay(MAP_TIMEOUT_MS)]);
  }
  yield* put(offline.initialize());
}

/** Runs a step whose failure is only logged, so that it never stops the start. */
function* runWithErrorLogging(tag: string, step: () => Generator) {
  try {
    yield* call(step);
  } catch (failure) {
    log.error(tag, errorOf(failure));
  }
}
