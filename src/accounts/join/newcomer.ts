import {useEffect, useState} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import type {NavigationHandle} from '@/core/navigation/nestedNavigators';
import type {SocialCredential} from '@/platform/auth/types';

/** A traveller who is creating an account, and the credentials to log in with afterwards. */
export type Newcomer = Credentials & {
  emailAddress: string;
  mayHaveAccount?: boolean;
  /** The account has this password, although the traveller has entered another one since. */
  hasFirstPassword?: boolean;
};
type Credentials = {password?: string; socialCredential?: SocialCredential};

/** Not a route parameter, because those end up in the browser's history. */
let newcomer: Newcomer | undefined;

export const setNewcomer = (next: Newcomer | undefined) => {
  newcomer = next;
};

/** Call it if an earlier attempt created the account, which keeps the password of that attempt. */
export const keepFirstPassword = (chosen: string) => {
  if (newcomer) newcomer.hasFirstPassword = newcomer.password !== chosen;
};

/** True if this account was requested and not rejected. It may exist even without a response. */
export const mayHaveAccount = (emailAddress: string) =>
  newcomer?.emailAddress === emailAddress && !!newcomer.mayHaveAccount;

/**
 * For steps that need these credentials. Without them, as after a press on the browser's back
 * button, the traveller leaves the flow.
 */
export function useNewcomer(credential: keyof Credentials) {
  const [current] = useState(newcomer);
  const navigation = useNavigation<NavigationHandle>();
  const {navigateToRedirect} = useAuthRedirect();
  const leave = useStableCallback(() => navigateToRedirect(navigation));
  const hasCredential = !!current?.[credential];
  useEffect(() => {
    if (!hasCredential) leave();
  }, [hasCredential, leave]);
  return current;
}

/** Deletes the credentials when the traveller leaves the flow. */
export const useClearNewcomerOnLeave = () => useEffect(() => () => setNewcomer(undefined), []);
