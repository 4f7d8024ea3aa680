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
import {firstMap} from '@/map/firstMap';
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
  /** Without it the start has failed. */
  isVital?: boolean;
};

/** The order matters: the language is read from the stored record, and the sign-in service is told the language. */
const steps: Step[] = [
  {
    tag: '@domain/app:configs',
    requests: [configs.initialize, configs.updateAppOpenedCounter],
  },
  {tag: '@domain/app:i18n', requests: [i18n.initialize]},
  {tag: '@domain/app:network', requests: [network.initialize], isVital: true},
  {tag: '@domain/auth', requests: [auth.initialize], isVital: true},
  {tag: '@domain/app:privacy', requests: [privacy.initialize], isVital: true},
  {tag: '@domain/customerio', requests: [customerio.initialize]},
];

/** Starts the domains in their order, and anew whatever depends on the user. */
export function* appWorkflow() {
  yield* takeLatestRequest(initialize, function* (request) {
    for (const {tag, requests, isVital} of steps) {
      try {
        for (const create of requests) yield* putResolve(create());
      } catch (failure) {
        const error = errorOf(failure);
        log.error(tag, error instanceof Error ? error.message : error);
        if (isVital) return yield* put(request.reject(error));
      }
    }
    // Not awaited: it is answered only when it fails.
    yield* attempt('@domain/app:notifications', () => put(notifications.initialize()));
    yield* put(request.resolve());
  });

  yield* takeLatestRequest(initializeAuthDependents, function* (request) {
    yield* attempt('@domain/app:analytics', function* () {
      yield* put(setUserID(yield* select(auth.getId)));
    });
    yield* attempt('Failed to initialize remote config:', () => call(useSetupRemoteConfig));
    yield* put(request.resolve());
    yield* attempt('@domain/app:offline', readCountries);
  });
}

/** In ms. A start may also open a page without a map. */
const LONGEST_WAIT_FOR_MAP = 5000;

/** Opens a database, which nobody online needs to see the first map. */
function* readCountries() {
  const mode = yield* select(network.getNetworkMode);
  if (mode !== network.NetworkMode.OFFLINE) {
    yield* race([call(() => firstMap), delay(LONGEST_WAIT_FOR_MAP)]);
  }
  // Not awaited: the page of countries may ask anew.
  yield* put(offline.initialize());
}

/** A step whose failure is logged and holds up nothing. */
function* attempt(tag: string, step: () => Generator) {
  try {
    yield* call(step);
  } catch (failure) {
    log.error(tag, errorOf(failure));
  }
}
