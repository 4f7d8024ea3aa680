import {WebView} from '@/ui/webView/WebView';
import {useProfile} from '../useProfile';

/** A page of the website where travellers change their data, so the profile is fetched anew afterwards. */
export function OwnPage({url}: {url: string}) {
  const {revalidateProfile} = useProfile();
  return <WebView url={url} showClose={false} onClose={revalidateProfile} />;
}
