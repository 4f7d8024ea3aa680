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

/**
 * Sign-in functions for screens. Their promises reject with the fail action, whose `error` has the
 * `code` of the sign-in service.
 */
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

/** True only with an account, not for anonymous users. Use it in screens, menus and prompts. */
export const useIsLoggedIn = () => !!useIsLoggedInOrLoading();
/** Like `useIsLoggedIn`, but undefined while nobody is signed in, not even anonymously. */
export const useIsLoggedInOrLoading = () =>
  useSelector((state) => {
    const user = getUser(state);
    return user ? !user.isAnonymous : undefined;
  });
/** Nobody is signed in, not even anonymously, and the last attempt to do so has failed. */
export const useHasAnonymousSignInFailed = () =>
  useSelector((state) => !!getAuth(state).hasAnonymousSignInFailed);
export const useIsAnonymousUser = () => useSelector((state) => !!getUser(state)?.isAnonymous);
/** True as soon as data can be requested, also for anonymous users. */
export const useHasIdToken = () => useSelector((state) => !!getIdToken(state));
export const useUserId = () => useSelector(getId);
