import {get} from '@/core/configRegistry';
import {onlineGuard, withGuards} from '@/core/navigation/guards';
import {WebView} from '@/ui/webView/WebView';

export const HelpScreen = withGuards(onlineGuard())(() => (
  <WebView url={get('FAQ_URL') ?? ''} showClose={false} />
));
