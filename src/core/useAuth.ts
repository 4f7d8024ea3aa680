import {useMemo} from 'react';
import type {SocialCredential} from '@/platform/auth/types';
import {
  getAuth,
  getId,
  getIdToken,
  getUser,
  initialize,
  login,
  LOGIN_METHOD,
  logout,
  newPassword,
  resetPassword,
} from './auth';
import {useDispatch, useSelector} from './store/hooks';

/** What screens do with the sign-in. Each promise rejects with the fail action: its `error` has the service's `code`. */
export function useAuth() {
  const dispatch = useDispatch();
  return useMemo(() => {
    const doLogin = (...args: Parameters<typeof login>) => dispatch(login(...args));
    return {
      doInitialize: () => dispatch(initialize()),
      doLogin,
      doLogout: () => dispatch(logout()),
      doLoginEmailPassword: (email: string, password: string) =>
        doLogin(LOGIN_METHOD.EMAIL_PASSWORD, {email, password}),
      doLoginCustomToken: (customToken: string) =>
        doLogin(LOGIN_METHOD.CUSTOM_TOKEN, {customToken}),
      doLoginSocialWithCredential: (socialCredential: SocialCredential) =>
        doLogin(LOGIN_METHOD.SOCIAL_WITH_CREDENTIAL, {socialCredential}),
      doLoginAnonymous: () => doLogin(LOGIN_METHOD.ANONYMOUS, {}),
      doResetPasswordRequest: (email: string) => dispatch(resetPassword(email)),
      doSetNewPasswordRequest: (code: string, password: string) =>
        dispatch(newPassword(code, password)),
    };
  }, [dispatch]);
}

/** Signed in with an account of their own: what screens, menus and prompts go by. */
export const useIsLoggedIn = () => !!useIsLoggedInOrLoading();
/** Absent until somebody is signed in, then whether it is more than an anonymous user. */
export const useIsLoggedInOrLoading = () =>
  useSelector((state) => {
    const user = getUser(state);
    return user ? !user.isAnonymous : undefined;
  });
/** Nobody is signed in, not even a visitor, and for now nobody can be. */
export const useIsCutOff = () => useSelector((state) => !!getAuth(state).isCutOff);
export const useIsAnonymousUser = () => useSelector((state) => !!getUser(state)?.isAnonymous);
/** Enough to ask for data: anonymous users have a token too. */
export const useHasIdToken = () => useSelector((state) => !!getIdToken(state));
export const useUserId = () => useSelector(getId);
