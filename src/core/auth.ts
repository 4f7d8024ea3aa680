import {createSelector} from 'reselect';
import type {AuthUser, SocialCredential, TokenResult} from '@/platform/auth/types';
import {createActionDomain, createResolvableActionsDomain, type ActionOf} from './store/actions';
import {createDraftReducer, getSlice, type RootState} from './store/draftReducer';
import {useSelector} from './store/hooks';

/** The signed-in user. Any feature may read it, but only the workflow in `accounts/` changes it. */
export type AuthState = {
  isInitialized: boolean;
  /** Undefined until the sign-in service has first reported it, null while nobody is signed in. */
  user?: AuthUser | null;
  /** The last anonymous sign-in failed, usually because there is no connection. */
  hasAnonymousSignInFailed?: boolean;
  /** Always belongs to `user`: it is removed when the user changes. */
  tokenResult?: TokenResult | null;
};

/** Each method has its own parameters. The workflow rejects `CREDENTIAL` and `SOCIAL_GOOGLE`. */
export const LOGIN_METHOD = {
  EMAIL_PASSWORD: 'email_password',
  CUSTOM_TOKEN: 'custom_token',
  CREDENTIAL: 'credential',
  SOCIAL_GOOGLE: 'social_google',
  SOCIAL_WITH_CREDENTIAL: 'social_with_credential',
  ANONYMOUS: 'anonymous',
} as const;
type NoParams = Record<string, never>;
type LoginParams = {
  email_password: {email: string; password: string};
  custom_token: {customToken: string};
  credential: NoParams;
  social_google: NoParams;
  social_with_credential: {socialCredential: SocialCredential};
  anonymous: NoParams;
};
type LoginMethod = keyof LoginParams;
type LoginArgs = {
  [Method in LoginMethod]: [method: Method, params: LoginParams[Method]];
}[LoginMethod];
export type Login = {
  [Method in LoginMethod]: {method: Method; params: LoginParams[Method]};
}[LoginMethod];

/**
 * They come from the backend, inside the token. No screen depends on them yet. The store gets changed
 * roles when its token expires, within an hour after the start.
 */
const USER_ROLES = {
  NORMAL: 'NORMAL',
  LOCATION_ADMIN: 'LOCATION_ADMIN',
  TR_LOCATION_ADMIN: 'TR_LOCATION_ADMIN',
  MENDIX_LOCATION_ADMIN: 'MENDIX_LOCATION_ADMIN',
} as const;

export const TOKEN_REFRESH_TIMER = {TOKEN_EXPIRATION: 'token_expiration'} as const;
type TimerType = (typeof TOKEN_REFRESH_TIMER)[keyof typeof TOKEN_REFRESH_TIMER];

/** The encrypted item with the last token, for starts without a network. */
export const STORED_TOKENRESULT_KEY = 'firebase_tokenresult';

const createRequest = createResolvableActionsDomain('auth');
const createAction = createActionDomain('auth');
const resolve = () => ({});
const reject = (error: unknown) => ({error});

export const [initialize, initializeSuccess, initializeFail] = createRequest('initialize', {
  init: () => ({}),
  resolve,
  reject,
});
export const [login, loginSuccess, loginFail] = createRequest('login', {
  init: (...[method, params]: LoginArgs) => ({method, params}) as Login,
  resolve,
  reject,
});
export const [logout, logoutSuccess, logoutFail] = createRequest('logout', {
  init: () => ({}),
  resolve,
  reject,
});
export const [refreshToken, refreshTokenSuccess, refreshTokenFail] = createRequest('refreshToken', {
  init: (forceRefresh: boolean) => ({forceRefresh}),
  resolve: (tokenResult: TokenResult, isNewToken: boolean, forceRefresh: boolean) => ({
    tokenResult,
    isNewToken,
    forceRefresh,
  }),
  reject: (tokenResult: TokenResult | null, error: unknown) => ({tokenResult, error}),
});
export const [resetPassword, resetPasswordResolve, resetPasswordReject] = createRequest(
  'resetPassword',
  {init: (email: string) => ({email}), resolve, reject},
);
export const [newPassword, newPasswordResolve, newPasswordReject] = createRequest('newPassword', {
  init: (code: string, password: string) => ({code, password}),
  resolve,
  reject,
});
export const setIsInitialized = createAction('setIsInitialized', () => ({}));
export const setHasAnonymousSignInFailed = createAction(
  'setHasAnonymousSignInFailed',
  (hasAnonymousSignInFailed: boolean) => ({hasAnonymousSignInFailed}),
);
export const updateUser = createAction('updateUserState', (user: AuthUser | null) => ({user}));
/** Schedules a token refresh. It replaces the one that was scheduled before. */
export const addRefreshTokenTimer = createAction(
  'addRefreshTokenTimer',
  (refreshAt: Date, timerType: TimerType) => ({refreshAt, timerType}),
);

const keepToken = (draft: AuthState, {tokenResult}: {tokenResult: TokenResult | null}) => {
  draft.tokenResult = tokenResult;
};

export const reducer = createDraftReducer<AuthState>(
  'auth',
  {
    [String(setIsInitialized)]: (draft) => {
      draft.isInitialized = true;
    },
    [String(setHasAnonymousSignInFailed)]: (
      draft,
      {hasAnonymousSignInFailed}: ActionOf<typeof setHasAnonymousSignInFailed>,
    ) => {
      // Somebody may have logged in while the anonymous sign-in was failing.
      draft.hasAnonymousSignInFailed = hasAnonymousSignInFailed && !draft.user;
    },
    [String(updateUser)]: (draft, {user}: ActionOf<typeof updateUser>) => {
      if (draft.user?.uid !== user?.uid) draft.tokenResult = undefined;
      draft.user = user;
      if (user) draft.hasAnonymousSignInFailed = false;
    },
    [String(refreshTokenSuccess)]: keepToken,
    [String(refreshTokenFail)]: keepToken,
  },
  {isInitialized: false},
);

export const getAuth = getSlice(reducer);
export const getIsInitialized = (state: RootState) => getAuth(state).isInitialized;
export const getUser = (state: RootState) => getAuth(state).user;
export const getId = (state: RootState) => getUser(state)?.uid;
export const getEmail = (state: RootState) => getUser(state)?.email ?? undefined;
export const getTokenResult = (state: RootState) => getAuth(state).tokenResult;
export const getIdToken = (state: RootState) => getTokenResult(state)?.token;
/** @unused so far: the same as `getIdToken`. */
export const getAccessToken = getIdToken;
export const getIdTokenExpirationDate = createSelector([getTokenResult], (tokenResult) =>
  tokenResult ? new Date(tokenResult.expirationTime) : null,
);

const NO_ROLES: readonly string[] = [];
const getRoles = (state: RootState) => getTokenResult(state)?.claims.roles ?? NO_ROLES;
const hasRole =
  (...roles: string[]) =>
  (state: RootState) =>
    getRoles(state).some((role) => roles.includes(role));
const getIsLocationAdmin = hasRole(USER_ROLES.LOCATION_ADMIN, USER_ROLES.TR_LOCATION_ADMIN);
const getIsMendixLocationAdmin = hasRole(USER_ROLES.MENDIX_LOCATION_ADMIN);

/** For our web pages, and to notice a change of the user. API requests add the token themselves. */
export const useAccessToken = () => useSelector(getIdToken);
export const useEmail = () => useSelector(getEmail);
// No screen depends on the user's roles yet.
/** @unused */
export const useIsLocationAdmin = () => useSelector(getIsLocationAdmin);
/** @unused */
export const useIsMendixLocationAdmin = () => useSelector(getIsMendixLocationAdmin);
/** @unused */
export const useIsGeneralLocationAdmin = () =>
  useSelector((state) => getIsLocationAdmin(state) || getIsMendixLocationAdmin(state));
