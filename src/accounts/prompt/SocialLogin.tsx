import {View} from 'react-native';
import appleIcon from '@/assets/images/onboarding/apple_login_icon.png';
import googleLogo from '@/assets/images/onboarding/google_logo.png';
import {IS_IOS} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {Button} from '@/ui/buttons/Button';
import {Text} from '@/ui/designSystem/Text';
import {Image} from '@/ui/designSystem/Image';
import {useSocialLogin, type SocialProvider} from './useSocialLogin';

const buttonContents = {
  google: {label: 'auth.login.social.google', logo: googleLogo, id: 'googleLoginButton'},
  apple: {label: 'auth.login.social.apple', logo: appleIcon, id: 'appleLoginButton'},
} satisfies Record<SocialProvider, {label: MessageId; logo: unknown; id: string}>;

const PROVIDER = IS_IOS ? 'apple' : 'google';

export function SocialLogin() {
  const {formatMessage} = useIntl();
  const {isBusy, logIn} = useSocialLogin(PROVIDER);
  const {label, logo, id} = buttonContents[PROVIDER];
  return (
    <View className="gap-5 pt-2">
      <View className="flex-row items-center gap-3">
        <View className="h-px flex-1 bg-brand-tr-steunkleur/50" />
        <Text size="sm" color="secondary">
          {formatMessage('general.or')}
        </Text>
        <View className="h-px flex-1 bg-brand-tr-steunkleur/50" />
      </View>
      <Button
        kind="secondary"
        shape="newDefault"
        size="large"
        isLoading={isBusy}
        startContent={() => <Image source={logo} width={24} height={24} style="bg-transparent" />}
        testProps={{id}}
        onPress={logIn}
      >
        {label}
      </Button>
    </View>
  );
}
