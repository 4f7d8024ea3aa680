import {WebView} from '@/ui/webView/WebView';
import {useProfile} from '../useProfile';

/** A page of the website where travellers edit their data. Closing it fetches the profile again. */
export function AccountWebPage({url}: {url: string}) {
  const {revalidateProfile} = useProfile();
  return <WebView url={url} showClose={false} onClose={revalidateProfile} />;
}
