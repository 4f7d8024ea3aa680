import {useNavigation} from '@react-navigation/native';
import {get} from '@/core/configRegistry';
import {log} from '@/core/log';
import {IS_IOS} from '@/core/platformFlags';
import {SCREENS} from '@/core/screens';
import {inAppBrowser} from '@/platform/browser';
import {links} from '@/platform/links';

/** Opens the privacy policy in the language of the app. */
export function usePrivacyPolicy() {
  const navigation = useNavigation();
  return () => {
    const url = get('PRIVACY_POLICY_URL') ?? '';
    if (!IS_IOS) return navigation.navigate(SCREENS.webViewAnonymous, {url});
    openOutside(url).catch((error) => log.error('The privacy policy did not open', error));
  };
}

const openOutside = async (url: string) =>
  (await inAppBrowser.hasInAppBrowser()) ? inAppBrowser.openInAppBrowser(url) : links.openUrl(url);
