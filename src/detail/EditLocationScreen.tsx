import {useAccessToken} from '@/core/auth';
import {get} from '@/core/configRegistry';
import {authGuard, onlineGuard, withGuards} from '@/core/navigation/guards';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {SCREENS} from '@/core/screens';
import {toPathSegment} from '@/core/toPathSegment';
import {PageLoading} from '@/ui/webView/PageStates';
import {WebView} from '@/ui/webView/WebView';

declare module '@/core/screens' {
  interface RouteParams {
    editLocationScreen: {poiId?: number};
  }
}

/** The website's form for changes to a site. */
export const EditLocationScreen = withGuards(
  authGuard({name: SCREENS.editLocation}),
  onlineGuard(),
)(() => {
  // In browsers the id comes from the URL, which can contain anything.
  const poiId = toPathSegment(String(useNavigationParam('poiId', 0)));
  // Without the token the page would ask travellers to sign in again.
  const token = useAccessToken();
  return token ? <WebView fullscreen url={`${get('EDIT_POI_URL')}/${poiId}`} /> : <PageLoading />;
});
