import {useNavigation} from '@react-navigation/native';
import {get} from '@/core/configRegistry';
import {log} from '@/core/log';
import {IS_IOS} from '@/core/platformFlags';
import {SCREENS} from '@/core/screens';
import {openPage} from '@/ui/openPage';

/** Opens the privacy policy in the language of the app. */
export function useOpenPrivacyPolicy() {
  const navigation = useNavigation();
  return () => {
    const url = get('PRIVACY_POLICY_URL') ?? '';
    if (!IS_IOS) return navigation.navigate(SCREENS.webViewAnonymous, {url});
    openPage(url).catch((error) => log.error('The privacy policy did not open', error));
  };
}
