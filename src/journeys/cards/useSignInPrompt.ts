import {useNavigation} from '@react-navigation/native';
import {getRedirectTarget, useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import type {NavigationHandle} from '@/core/navigation/levels';
import {SCREENS} from '@/core/screens';

/** Gives the function that asks for an account. Who signs in comes back to this screen. */
export function useSignInPrompt() {
  const navigation = useNavigation<NavigationHandle & {navigate(name: string): void}>();
  const {setRedirectTo} = useAuthRedirect();
  return () => {
    setRedirectTo(getRedirectTarget(navigation));
    navigation.navigate(SCREENS.onboarding);
  };
}
