import {get} from '@/core/configRegistry';
import {authGuard, onlineGuard, withGuards} from '@/core/navigation/guards';
import {useLocale} from '@/i18n/useLocale';
import {AccountWebPage} from './menu/AccountWebPage';

export const ProfileScreen = withGuards(
  authGuard(),
  onlineGuard(),
)(() => {
  const {locale} = useLocale();
  return <AccountWebPage url={`${get('PROFILE_URL')}?lang=${locale}`} />;
});
