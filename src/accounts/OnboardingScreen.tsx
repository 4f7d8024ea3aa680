import {Pressable, ScrollView, StatusBar, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import curve from '@/assets/images/onboarding/curve.png';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {IS_ANDROID} from '@/core/platformFlags';
import type {RouteName} from '@/core/screens';
import {messageId} from '@/i18n/messageIds';
import {useLocale} from '@/i18n/useLocale';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {Button} from '@/ui/buttons/Button';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {Image} from '@/ui/designSystem/Image';
import {testProperties} from '@/ui/testProperties';
import {H3} from '@/ui/text/H3';
import {Paragraph} from '@/ui/text/Paragraph';
import {mapScreenNameToImage} from './prompt/promptContents';
import {SocialLogin} from './prompt/SocialLogin';
import {usePromptActions} from './prompt/usePromptActions';

declare module '@/core/screens' {
  interface RouteParams {
    onboardingScreen:
      | {
          /** The screen that needs an account. The prompt's picture and texts depend on it. */
          destinationRouteName?: RouteName;
          destinationParams?: object;
          /** Opens the sign-in by e-mail immediately. */
          immediatelyForceAuthentication?: boolean;
          /**
           * The URL of the screen that needs an account, or of the screen below the prompt. Browsers
           * keep showing it for a reload.
           */
          pageUrl?: string;
        }
      | undefined;
  }
}

/** The sign-in prompt, shown in place of everything that needs an account. */
export function OnboardingScreen() {
  const destination = useNavigationParam<RouteName>('destinationRouteName');
  const {locale} = useLocale();
  const {image, title, body, source} = mapScreenNameToImage(destination, locale);
  const {close, register, logIn} = usePromptActions();
  useLogEventOnRender({eventName: ANALYTICS_EVENT.ONBOARDING_1, eventData: {source}}, [
    destination,
  ]);
  return (
    <View className="flex-1 bg-white" {...testProperties('OnboardingScreen', true)}>
      <StatusBar barStyle={IS_ANDROID ? 'light-content' : 'dark-content'} />
      <ScrollView contentContainerClassName="grow pb-6">
        <Header image={image} onClose={close} />
        <View className="gap-3 px-6 pt-6">
          <View className="gap-2 pb-3">
            <H3 style={centred}>{title}</H3>
            <Paragraph style={centred}>{body}</Paragraph>
          </View>
          <Button
            kind="ctaPrimary"
            shape="squircle"
            size="large"
            testProps={{id: 'registerButton'}}
            onPress={register}
          >
            {messageId('onboarding.start.button.register')}
          </Button>
          <Button
            kind="secondary"
            shape="newDefault"
            size="large"
            testProps={{id: 'loginButton'}}
            onPress={logIn}
          >
            {messageId('onboarding.start.button.login')}
          </Button>
          <SocialLogin />
          {!destination && (
            <Pressable
              role="button"
              className="min-h-11 justify-center self-center px-4"
              {...testProperties('onboardMaybeLaterButton')}
              onPress={close}
            >
              <Paragraph style={underlined}>
                {messageId('onboarding.start.button.maybe-later')}
              </Paragraph>
            </Pressable>
          )}
        </View>
      </ScrollView>
    </View>
  );
}

function Header({image, onClose}: {image: number; onClose: () => void}) {
  const {width, height} = useWindowDimensions();
  const {top} = useSafeAreaInsets();
  return (
    <View style={{height: 0.35 * height}}>
      <Image source={image} isUseFullWidth isUseFullHeight style="bg-white" />
      <Image
        source={curve}
        resizeMode="stretch"
        style="absolute -bottom-px bg-transparent"
        jsStyle={{width, height: width * CURVE_HEIGHT_RATIO}}
      />
      <View
        className="absolute right-4"
        // In browsers that imitate an iPhone, the insets are 0.
        style={{top: IS_ANDROID ? top + 10 : Math.max(top, 10)}}
        {...testProperties('onboardCloseButton', true)}
      >
        <CloseButton onPress={onClose} />
      </View>
    </View>
  );
}

/** Its height divided by its width. */
const CURVE_HEIGHT_RATIO = 38 / 390;

const centred = {textAlign: 'center'} as const;
const underlined = {textDecorationLine: 'underline'} as const;
