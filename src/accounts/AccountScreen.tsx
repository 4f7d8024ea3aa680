import {useRoute, type RouteProp} from '@react-navigation/native';
import {get} from '@/core/configRegistry';
import {authGuard, onlineGuard, withGuards} from '@/core/navigation/guards';
import type {Routes} from '@/core/navigation/routes';
import {toPathSegment} from '@/core/toPathSegment';
import {useLocale} from '@/i18n/useLocale';
import {AccountWebPage} from './menu/AccountWebPage';

declare module '@/core/screens' {
  interface RouteParams {
    /** `action` names a page of the website. It can come from a link, so it can be anything. */
    accountScreen: {action?: string} | undefined;
  }
}

export const AccountScreen = withGuards(
  authGuard(),
  onlineGuard(),
)(() => {
  const {locale} = useLocale();
  const {params} = useRoute<RouteProp<Routes, 'accountScreen'>>();
  const page = toPathSegment(params?.action ?? 'personal') ?? 'personal';
  return <AccountWebPage url={`${get('ACCOUNT_URL')}/${page}?lang=${locale}`} />;
});
