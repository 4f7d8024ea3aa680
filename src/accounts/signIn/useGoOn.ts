import {useNavigation} from '@react-navigation/native';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import type {NavigationHandle} from '@/core/navigation/levels';

/** After a sign-in: leads to what the traveller wanted. Who went elsewhere meanwhile stays there. */
export function useGoOn() {
  const navigation = useNavigation<NavigationHandle & {isFocused(): boolean}>();
  const {navigateToRedirect} = useAuthRedirect();
  return () => {
    if (navigation.isFocused()) navigateToRedirect(navigation);
  };
}
