import {useNavigation} from '@react-navigation/native';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import type {SocialCredential} from '@/platform/auth/types';
import {setNewcomer} from './newcomer';

/** Opens the step that creates an account for a traveller who signs in with Google or Apple. */
export function useChooseUsername() {
  const navigation = useNavigation();
  return (emailAddress: string, socialCredential: SocialCredential) => {
    setNewcomer({emailAddress, socialCredential});
    navigation.navigate(NAVIGATORS.auth, {
      screen: NAVIGATORS.createAccountLight,
      params: {screen: SCREENS.accountCreateUsername},
    });
  };
}
