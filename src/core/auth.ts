import type {AuthUser, TokenResult} from '@/platform/auth/types';
import {createActionDomain, createResolvableActionsDomain, type ActionOf} from './store/actions';
import {createDraftReducer, getSlice, type RootState} from './store/draftReducer';
import {useSelector} from './store/hooks';

/** Who is signed in, as every floor reads it. The workflow that fills it lives with the accounts. */
export type AuthState = {
  isInitialized: boolean;
  /** Absent before the first report, null while nobody is signed in. */
  user?: AuthUser | null;
  tokenResult?: TokenResult | null;
};

const createRequest = createResolvableActionsDomain('auth');
const createAction = createActionDomain('auth');

export const [initialize, initializeSuccess, initializeFail] = createRequest('initialize', {
  init: () => ({}),
  resolve: () => ({}),
  reject: (error: unknown) => ({error}),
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
export const setIsInitialized = createAction('setIsInitialized', () => ({}));
/** Asks for a fresh token at this moment, in place of any earlier one. */
export const addRefreshTokenTimer = createAction('addRefreshTokenTimer', (refreshAt: Date) => ({
  refreshAt,
}));
export const updateUser = createAction('updateUserState', (user: AuthUser | null) => ({user}));

type TokenCarrier = {tokenResult: TokenResult | null};
const keepToken = (draft: AuthState, {tokenResult}: TokenCarrier) => {
  draft.tokenResult = tokenResult;
};

export const reducer = createDraftReducer<AuthState>(
  'auth',
  {
    [String(setIsInitialized)]: (draft) => {
      draft.isInitialized = true;
    },
    [String(updateUser)]: (draft, {user}: ActionOf<typeof updateUser>) => {
      draft.user = user;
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

/** The bearer token of every request and of the app's own web pages; anonymous users have one too. */
export const useAccessToken = () => useSelector(getIdToken);
export const useUserId = () => useSelector(getId);
export const useIsAnonymousUser = () => useSelector((state) => !!getUser(state)?.isAnonymous);
/** Signed in with an account of their own. */
export const useIsLoggedIn = () => !!useIsLoggedInOrLoading();
/** Absent until somebody is signed in, then whether it is more than an anonymous user. */
export const useIsLoggedInOrLoading = () =>
  useSelector((state) => {
    const user = getUser(state);
    return user ? !user.isAnonymous : undefined;
  });
