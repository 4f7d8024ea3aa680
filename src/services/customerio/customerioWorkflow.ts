import {call, fork, put, select, take, takeLatest, takeLeading} from 'typed-redux-saga';
import {postV1CustomerioMerge} from '@/api/apiV2';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getEmail, getId, getTokenResult, getUser, loginSuccess, updateUser} from '@/core/auth';
import {get, isProductionBuild} from '@/core/configRegistry';
import {getLocale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import type {ActionOf} from '@/core/store/actions';
import type {RootState} from '@/core/store/draftReducer';
import {takeLeadingRequest} from '@/core/store/workflows';
import {waitFor} from '@/core/waitFor';
import {externalServices} from '@/platform/externalServices';
import type {MessagingSettings} from '@/platform/externalServices/types';
import {ANALYTICS_EVENT} from '../analytics/events';
import {initialize, initializeSuccess, mergeUsers} from './customerioActions';
import {watchActionEvents} from './inAppMessages';
import {useMergedUser} from './mergedUser';

const {messaging} = externalServices;

/** Tells the messaging service who the user is, and does what its messages ask for. */
export function* customerioWorkflow() {
  yield* takeLeadingRequest(initialize, onInitialize);
  yield* takeLatest(String(initializeSuccess), watchActionEvents);
  yield* takeLatest(String(initialize), identifyVisitors);
  yield* takeLeading(String(loginSuccess), identifyUser);
  yield* takeLeadingRequest(mergeUsers, onMergeUsers);
}

function* onInitialize({resolve, reject}: ActionOf<typeof initialize>) {
  try {
    yield* call([messaging, 'start'], getSettings());
    yield* call(identifyUser);
    yield* call([messaging, 'track'], ANALYTICS_EVENT.SESSION_START);
    yield* put(resolve());
  } catch (error) {
    log.error('Failed to initialize:', error);
    yield* put(reject(error));
  }
}

const getSettings = (): MessagingSettings => ({
  cdpApiKey: get('CDP_API_KEY') ?? '',
  migrationSiteId: get('CUSTOMERIO_SITE_ID'),
  inAppSiteId: get('CUSTOMERIO_SITE_ID'),
  region: 'EU',
  logLevel: isProductionBuild() ? 'error' : 'debug',
  trackApplicationLifecycleEvents: true,
  trackDeviceAttributes: true,
  androidPushClick: 'resetTaskStack',
});

/** Identifies anonymous users when they are signed in: after a first start and after a logout. */
function* identifyVisitors() {
  let lastId = yield* select(getId);
  while (true) {
    yield* take(String(updateUser));
    const user = yield* select(getUser);
    if (user?.isAnonymous && user.uid !== lastId) yield* fork(identifyUser);
    lastId = user?.uid;
  }
}

function* identifyUser() {
  const id = yield* select(getId);
  if (!id) return;
  try {
    yield* call([messaging, 'identify'], id, yield* select(getTraits));
  } catch (error) {
    log.error('Failed to initialize:', error);
  }
}

/** The service gets only the language of an anonymous user. */
const getTraits = (state: RootState) => {
  const locale = getLocale(state);
  const email = getEmail(state);
  if (!email) return {locale};
  const displayName = getTokenResult(state)?.claims.userInformation?.displayName;
  return {email, displayName, locale};
};

/** Settles the caller's promise without a success or fail action: nobody else needs the result. */
function* onMergeUsers({anonymousId, userId, proof, resolve, reject}: ActionOf<typeof mergeUsers>) {
  try {
    yield* call([messaging, 'identify'], userId);
    yield* waitFor(() => select(getTokenResult));
    if ((yield* select(getId)) !== userId) throw new Error('Another user has signed in meanwhile');
    const body = {anonymousId, userId};
    const headers = {'Accept-Language': yield* select(getLocale), 'Anonymous-Token': proof};
    yield* call(() => unwrapResponse(postV1CustomerioMerge({body, headers})));
    useMergedUser.setState({userId});
    resolve();
  } catch (error) {
    log.error('Failed to merge users:', error);
    reject(error);
  }
}
