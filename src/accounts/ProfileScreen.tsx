import {get} from '@/core/configRegistry';
import {authGuard, onlineGuard, withGuards} from '@/core/navigation/guards';
import {useLocale} from '@/i18n/useLocale';
import {OwnPage} from './menu/OwnPage';

export const ProfileScreen = withGuards(
  authGuard(),
  onlineGuard(),
)(() => {
  const {locale} = useLocale();
  return <OwnPage url={`${get('PROFILE_URL')}?lang=${locale}`} />;
});
