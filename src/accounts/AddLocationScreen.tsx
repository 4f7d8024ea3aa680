import {useAccessToken} from '@/core/auth';
import {get} from '@/core/configRegistry';
import {authGuard, onlineGuard, withGuards} from '@/core/navigation/guards';
import {SCREENS} from '@/core/screens';
import {useLocale} from '@/i18n/useLocale';
import {PageLoading} from '@/ui/webView/PageStates';
import {WebView} from '@/ui/webView/WebView';

export const AddLocationScreen = withGuards(
  authGuard({name: SCREENS.addLocation}),
  onlineGuard(),
)(() => {
  const {locale} = useLocale();
  // Without a token, the page would ask the traveller to sign in again.
  const token = useAccessToken();
  return token ? (
    <WebView url={`${get('ADD_POI_URL')}?lang=${locale}`} showClose={false} />
  ) : (
    <PageLoading />
  );
});
