import {useIsTokenLoading} from '@/core/useIsTokenLoading';
import {PageLoading} from '@/ui/webView/PageStates';
import {WebView} from '@/ui/webView/WebView';
import {useProfile} from '../useProfile';

/** A page of the website where travellers edit their data. Closing it fetches the profile again. */
export function AccountWebPage({url}: {url: string}) {
  const {revalidateProfile} = useProfile();
  // Without the token, the page would ask the traveller to sign in again.
  if (useIsTokenLoading()) return <PageLoading />;
  return <WebView url={url} showClose={false} onClose={revalidateProfile} />;
}
