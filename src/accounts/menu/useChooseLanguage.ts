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
import {useLoadErrorMessageId} from '@/ui/useLoadErrorMessageId';
import {useProfile} from '../useProfile';

/**
 * Changes the language of the traveller's profile, if there is one, and then of the app. Browsers
 * have to load its texts first. If anything fails, the language stays the same.
 */
export function useChooseLanguage() {
  const {locale, setLocale} = useLocale();
  const {logEvent} = useAnalytics();
  const {updateProfile} = useProfile();
  const isLoggedIn = useIsLoggedIn();
  const {formatMessage} = useIntl();
  const failureText = useLoadErrorMessageId();
  const refreshPackages = useRefreshOfflinePackages();
  const lastChoice = useRef<Locale>(undefined);

  return async (language: Locale) => {
    toast.hide();
    logEvent(ANALYTICS_EVENT.SELECT_OTHER_LANGUAGE, {fromLanguage: locale, toLanguage: language});
    lastChoice.current = language;
    try {
      await supportedLanguages[language].messages();
      if (isLoggedIn) await updateProfile({language});
    } catch (error) {
      log.error('error::settingLanguage', language, error);
      toast.show({type: 'error', text1: formatMessage(failureText)});
      return;
    }
    // The response to an earlier choice can arrive after the response to the latest one.
    if (lastChoice.current !== language) return;
    // The service translates the names of offline countries, so their list is fetched again.
    setLocale(language).then(refreshPackages, () => {});
  };
}
