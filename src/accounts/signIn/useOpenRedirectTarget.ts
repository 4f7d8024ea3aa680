import {useNavigation} from '@react-navigation/native';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import type {NavigationHandle} from '@/core/navigation/nestedNavigators';

/** After a sign-in, opens the screen that needed it, unless the traveller has left meanwhile. */
export function useOpenRedirectTarget() {
  const navigation = useNavigation<NavigationHandle>();
  const {navigateToRedirect} = useAuthRedirect();
  return () => {
    if (navigation.isFocused()) navigateToRedirect(navigation);
  };
}
