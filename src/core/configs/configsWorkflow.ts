import {call, put, select, takeLatest} from 'typed-redux-saga';
import {reset} from '../appActions';
import {log} from '../log';
import {getSecureItem, setSecureItem} from '../storage';
import {takeLatestRequest} from '../store/workflows';
import {
  CONFIGS_FILE_KEY,
  getConfigs,
  initialize,
  initialState,
  updateAppOpenedCounter,
  updateAppOpenedCounterSuccess,
  updateConfigs,
  updateConfigsSuccess,
  type Configs,
} from './configsSlice';

/** Loads the record when the app starts and writes it whenever it changes. */
export function* configsWorkflow() {
  yield* takeLatestRequest(initialize, function* (request) {
    try {
      const text = yield* call(getSecureItem, CONFIGS_FILE_KEY);
      yield* put(request.resolve(JSON.parse(text as string)));
    } catch (error) {
      yield* put(request.reject(error));
    }
  });
  yield* takeLatestRequest(updateConfigs, function* (request) {
    yield* put(request.resolve(request.configs));
  });
  yield* takeLatestRequest(updateAppOpenedCounter, function* (request) {
    yield* put(request.resolve(incrementOpenedCounter(yield* select(getConfigs))));
  });

  yield* takeLatest(String(updateAppOpenedCounterSuccess), function* () {
    try {
      yield* call(saveConfigs, yield* select(getConfigs));
    } catch (error) {
      log.error('Error: onUpdateAppOpenedCounterSucces', error);
    }
  });
  yield* takeLatest(String(updateConfigsSuccess), function* () {
    try {
      yield* call(saveConfigs, yield* select(getConfigs));
    } catch (error) {
      log.error('Error: onUpdateConfigsSuccess', error);
    }
  });
  // Resets only the stored settings. The running app keeps its values until the next start.
  yield* takeLatest(String(reset), function* () {
    try {
      const {isFirstLogin, locale} = yield* select(getConfigs);
      yield* call(saveConfigs, {...initialState, isFirstLogin, locale});
    } catch (error) {
      log.warn('configs', 'onReset', error);
    }
  });
}

const saveConfigs = (configs: Configs) => setSecureItem(CONFIGS_FILE_KEY, JSON.stringify(configs));

/** Counts the starts up to 6, then goes back to 0 and stays there. */
const incrementOpenedCounter = (configs: Configs): Configs => {
  if (configs.appOpenedCounter >= 6) {
    return {...configs, appOpenedCounter: 0, reachedFiveInCounter: true};
  }
  if (configs.reachedFiveInCounter) return configs;
  return {...configs, appOpenedCounter: configs.appOpenedCounter + 1};
};
