import {call, put, putResolve, select, takeLatest} from 'typed-redux-saga';
import {reset} from '@/core/appActions';
import {logout} from '@/core/auth';
import {getLocale} from '@/core/configs/configsSlice';
import {BaseError, NetworkError, ValidationError} from '@/core/errors';
import {getRequestContext, throwIfUserChanged} from '@/core/requestContext';
import {log} from '@/core/log';
import {removeSecureItem} from '@/core/storage';
import {errorOf, type Action, type ActionOf} from '@/core/store/actions';
import {takeEveryRequest, takeLatestRequest} from '@/core/store/workflows';
import {getReasonMessage, type FailureReason} from './data/failureReasons';
import {statusOf} from './data/statusOf';
import * as api from './data/usersApi';
import * as users from './users';

/** Creates accounts, and reads and changes them with API v1. */
export function* usersWorkflow() {
  yield* takeEveryRequest(users.create, withResult(onCreateUser));
  yield* takeEveryRequest(users.validateEmailAddress, withResult(onValidateEmailAddress));
  yield* takeEveryRequest(
    users.validateEmailAddressWithApiLayer,
    withResult(onValidateEmailWithApiLayer),
  );
  yield* takeEveryRequest(
    users.validateEmailAddressWithApiLayerAndMendix,
    withResult(onValidateEmailWithApiLayerAndMendix),
  );
  yield* takeEveryRequest(users.validateScreenName, withResult(onValidateScreenName));
  yield* takeEveryRequest(users.updateProfile, withResult(onUpdateProfile));
  yield* takeEveryRequest(users.deleteUser, withResult(onDeleteUser));
  yield* takeLatestRequest(users.fetchProfile, withResult(onFetchProfile));
  yield* takeLatestRequest(users.fetchProfilePage, withResult(onFetchProfilePage));
  yield* takeLatestRequest(users.fetchAddPOIPage, withResult(onFetchAddPOIPage));
  yield* takeLatest(String(reset), onResetProfile);
}

type SettleableRequest<Result> = {
  resolve: (result: Result) => Action;
  reject: (error: unknown) => Action;
};

/** Resolves the request with the handler's result, or rejects it with the handler's error. */
const withResult = <Fields, Result>(handle: (request: Fields) => Generator<unknown, Result>) =>
  function* (request: Action & Fields & SettleableRequest<Result>) {
    try {
      yield* put(request.resolve(yield* handle(request)));
    } catch (error) {
      yield* put(request.reject(error instanceof BaseError ? error : new NetworkError({error})));
    }
  };

function* onCreateUser({user}: ActionOf<typeof users.create>) {
  const language = yield* select(getLocale);
  try {
    yield* api.createUser({...user, language});
  } catch (error) {
    throw toValidationError(error, 'accountRefused');
  }
}

type EmailRequest = {emailAddress: string};

function* onValidateEmailAddress({emailAddress}: EmailRequest) {
  try {
    yield* api.validateEmailAddress(emailAddress);
  } catch (error) {
    throw toValidationError(error, 'emailTaken');
  }
}

function* onValidateEmailWithApiLayer({emailAddress}: EmailRequest) {
  try {
    return (yield* api.validateEmailWithApiLayer(emailAddress)).data;
  } catch (error) {
    // Travellers can still join if the service is down or our quota is used up.
    const status = statusOf(error);
    const isUnavailable = status >= 500 || status === 429 || status === 403;
    if (isUnavailable || /timeout/.test(String(error))) return {skipEmailValidation: true} as const;
    throw toValidationError(error, 'emailInvalid');
  }
}

function* onValidateEmailWithApiLayerAndMendix(request: EmailRequest) {
  yield* onValidateEmailAddress(request);
  return yield* onValidateEmailWithApiLayer(request);
}

function* onValidateScreenName({screenName}: ActionOf<typeof users.validateScreenName>) {
  if (screenName.includes(' ')) {
    throw createError('screenNameInvalid');
  }
  try {
    yield* api.validateScreenName(screenName);
  } catch (error) {
    throw toValidationError(error, 'screenNameTaken');
  }
}

/**
 * Only a 4xx status means that the service refused. After other failures, nothing is known: it may
 * even have created the account.
 */
const toValidationError = (error: unknown, refusal: FailureReason) => {
  const status = statusOf(error);
  const failure = status ? 'serviceFailed' : 'noConnection';
  return createError(status >= 400 && status < 500 ? refusal : failure, error);
};

const createError = (reason: FailureReason, error?: unknown) =>
  new ValidationError({error, errorKey: reason, friendlyDescription: getReasonMessage(reason)});

// No screen sends the requests for the following functions yet: see `users.ts`.

function* onFetchProfile() {
  return yield* fetchForCurrentUser(api.fetchProfile);
}

function* onUpdateProfile({profile}: ActionOf<typeof users.updateProfile>) {
  yield* api.updateProfile(profile);
}

const onFetchProfilePage = () => fetchPage(api.fetchProfilePage, 'error fetch profile page');
const onFetchAddPOIPage = () => fetchPage(api.fetchAddPOIPage, 'error fetch add poi page');

function* fetchPage(fetch: typeof api.fetchProfilePage, errorText: string) {
  try {
    return (yield* fetchForCurrentUser(fetch)).url;
  } catch (error) {
    log.error(errorText, error);
    throw error;
  }
}

function* fetchForCurrentUser<Result>(fetch: () => Generator<unknown, {data: Result}>) {
  const requestContext = yield* select(getRequestContext);
  const {data} = yield* fetch();
  yield* throwIfUserChanged(requestContext);
  return data;
}

function* onDeleteUser() {
  try {
    yield* api.deleteUser();
    yield* putResolve(logout());
  } catch (failure) {
    const technicalDescription = 'Could not delete user';
    throw new NetworkError({error: errorOf(failure), technicalDescription});
  }
}

function* onResetProfile() {
  try {
    yield* call(removeSecureItem, users.USER_PROFILE_FILE_KEY);
  } catch (error) {
    log.warn('users', 'onResetProfile', error);
  }
}
