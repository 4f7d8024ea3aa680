import {useRef} from 'react';
import type {Locale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {supportedLanguages} from '@/i18n/supportedLanguages';
import {useLocale} from '@/i18n/useLocale';
import {useRefreshOfflinePackages} from '@/offline/usePackages';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {toast} from '@/ui/toast';
import {useFailureText} from '@/ui/useFailureText';
import {useProfile} from '../useProfile';

/**
 * Changes the language of the profile, where there is one, and then that of the app. Browsers have
 * to fetch its texts first; without them everything stays as it is.
 */
export function useChooseLanguage() {
  const {locale, setLocale} = useLocale();
  const {logEvent} = useAnalytics();
  const {updateProfile} = useProfile();
  const isLoggedIn = useIsLoggedIn();
  const {formatMessage} = useIntl();
  const reason = useFailureText();
  const refreshPackages = useRefreshOfflinePackages();
  const lastChoice = useRef<Locale>(undefined);

  return async (language: Locale) => {
    logEvent(ANALYTICS_EVENT.SELECT_OTHER_LANGUAGE, {fromLanguage: locale, toLanguage: language});
    lastChoice.current = language;
    try {
      await supportedLanguages[language].messages();
      if (isLoggedIn) await updateProfile({language});
    } catch (error) {
      log.error('error::settingLanguage', language, error);
      toast.show({type: 'error', text1: formatMessage(reason)});
      return;
    }
    // The answer to an earlier choice can be the later one.
    if (lastChoice.current !== language) return;
    // Countries have other names in it, so their list waits until the language is in force.
    setLocale(language).then(refreshPackages, () => {});
  };
}
