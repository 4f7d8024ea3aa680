import {useEffect, useState} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import type {NavigationHandle} from '@/core/navigation/levels';
import type {SocialCredential} from '@/platform/auth/types';

/** Somebody on the way to an account, and what they sign in with once they have it. */
export type Newcomer = Credentials & {
  emailAddress: string;
  mayHaveAccount?: boolean;
  /** They have chosen another password since, but the account was made with the one that stands here. */
  hasFirstPassword?: boolean;
};
type Credentials = {password?: string; socialCredential?: SocialCredential};

/** The steps hand it on here: route parameters would end up in a browser's history. */
let newcomer: Newcomer | undefined;

export const setNewcomer = (next: Newcomer | undefined) => {
  newcomer = next;
};

/** The account turned out to exist; what was entered this time came too late. */
export const keepFirstPassword = (chosen: string) => {
  if (newcomer) newcomer.hasFirstPassword = newcomer.password !== chosen;
};

/** An account was asked for and not refused: it may exist, even if no answer came. */
export const mayHaveAccount = (emailAddress: string) =>
  newcomer?.emailAddress === emailAddress && !!newcomer.mayHaveAccount;

/** For the steps that need somebody. Who gets to one without, by a browser's buttons, is led out. */
export function useNewcomer(credential: keyof Credentials) {
  const [current] = useState(newcomer);
  const navigation = useNavigation<NavigationHandle>();
  const {navigateToRedirect} = useAuthRedirect();
  const leave = useStableCallback(() => navigateToRedirect(navigation));
  const isKnown = !!current?.[credential];
  useEffect(() => {
    if (!isKnown) leave();
  }, [isKnown, leave]);
  return current;
}

/** Whoever leaves the flow takes their secrets along. */
export const useForgetNewcomer = () => useEffect(() => () => setNewcomer(undefined), []);
