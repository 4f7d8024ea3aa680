import {useNavigation} from '@react-navigation/native';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import type {SocialCredential} from '@/platform/auth/types';
import {setNewcomer} from './newcomer';

/** Leads somebody whom Google or Apple has introduced, and who has no account yet, to the step that makes one. */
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
