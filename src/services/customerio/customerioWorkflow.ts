import {call, put, select, takeLeading} from 'typed-redux-saga';
import {getEmail, getId, getTokenResult} from '@/core/auth';
import {get, isProductionBuild} from '@/core/configRegistry';
import {getLocale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import type {ActionOf} from '@/core/store/actions';
import type {RootState} from '@/core/store/draftReducer';
import {outside} from '@/platform/outside';
import {ANALYTICS_EVENT} from '../analytics/events';
import {initialize} from './customerioActions';

const {messaging} = outside;

export function* customerioWorkflow() {
  yield* takeLeading(String(initialize), onInitialize);
}

function* onInitialize(request: ActionOf<typeof initialize>) {
  try {
    yield* call([messaging, 'start'], {
      cdpApiKey: get('CDP_API_KEY') ?? '',
      siteId: get('CUSTOMERIO_SITE_ID'),
      debug: !isProductionBuild(),
    });
    yield* call(identify);
    yield* call([messaging, 'track'], ANALYTICS_EVENT.SESSION_START);
    yield* put(request.resolve());
  } catch (error) {
    log.error('Failed to initialize:', error);
    yield* put(request.reject(error));
  }
}

function* identify() {
  const id = yield* select(getId);
  if (!id) return;
  try {
    yield* call([messaging, 'identify'], id, yield* select(getTraits));
  } catch (error) {
    log.error('Failed to initialize:', error);
  }
}

/** An anonymous user has a language and nothing else. */
const getTraits = (state: RootState) => {
  const locale = getLocale(state);
  const email = getEmail(state);
  if (!email) return {locale};
  const claims = getTokenResult(state)?.claims as AccountClaims | undefined;
  return {email, displayName: claims?.userInformation?.displayName, locale};
};
type AccountClaims = {userInformation?: {displayName?: string}};
