import {useNavigate} from '@/core/navigation/useNavigate';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {LanguageFlag} from './LanguageFlag';
import {MenuRow} from './MenuRow';

export function AccountMenuLanguage() {
  const {locale, formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const openLanguages = useNavigate(NAVIGATORS.menu, {screen: SCREENS.language});
  return (
    <MenuRow
      icon="website"
      label={formatMessage(`language.${locale}`)}
      end={<LanguageFlag language={locale} />}
      onPress={() => {
        logEvent(ANALYTICS_EVENT.MENU_LANGUAGE, {});
        openLanguages();
      }}
    />
  );
}
