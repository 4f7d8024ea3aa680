import {useNavigation} from '@react-navigation/native';
import {getRedirectTarget, useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import type {NavigationHandle} from '@/core/navigation/nestedNavigators';
import {SCREENS} from '@/core/screens';

/** Returns a function that opens the sign-in. Afterwards, the user returns to this screen. */
export function useSignInPrompt() {
  const navigation = useNavigation<NavigationHandle & {navigate(name: string): void}>();
  const {setRedirectTo} = useAuthRedirect();
  return () => {
    setRedirectTo(getRedirectTarget(navigation));
    navigation.navigate(SCREENS.onboarding);
  };
}
