import {Pressable, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {isNonProductionBuild} from '@/core/configRegistry';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useIntl} from '@/i18n/IntlProvider';
import {WebPage} from '@/platform/webPage';
import {Icon} from '@/ui/Icon';
import {PageFailure, PageLoading} from '@/ui/webView/PageStates';

declare module '@/core/screens' {
  interface RouteParams {
    webViewAnonymousScreen: {url: string};
  }
}

/** A web page that doesn't learn who is signed in. */
export function WebViewAnonymousScreen() {
  const url = useNavigationParam('url', '');
  const {goBack} = useNavigation();
  const {formatMessage} = useIntl();
  return (
    <View className="flex-1 bg-white">
      <View className="items-end border-b border-brand-tr-steunkleur p-0.5">
        <Pressable
          role="button"
          aria-label={formatMessage('general.button.close')}
          className="size-11 items-center justify-center"
          onPress={goBack}
        >
          <Icon name="newClose" fill="#244e52" />
        </Pressable>
      </View>
      <WebPage
        url={url}
        debuggable={isNonProductionBuild()}
        loading={<PageLoading />}
        failure={<PageFailure />}
      />
    </View>
  );
}
