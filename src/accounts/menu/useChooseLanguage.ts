import {useRef} from 'react';
import type {Locale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {useIsLoggedIn} from '@/core/useAuth';
import {useLocale} from '@/i18n/useLocale';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useProfile} from '../useProfile';

/** Changes the language of the profile, where there is one, and then that of the app. */
export function useChooseLanguage() {
  const {locale, setLocale} = useLocale();
  const {logEvent} = useAnalytics();
  const {updateProfile} = useProfile();
  const isLoggedIn = useIsLoggedIn();
  const lastChoice = useRef<Locale>(undefined);

  return async (language: Locale) => {
    logEvent(ANALYTICS_EVENT.SELECT_OTHER_LANGUAGE, {fromLanguage: locale, toLanguage: language});
    lastChoice.current = language;
    try {
      if (isLoggedIn) await updateProfile({language});
    } catch (error) {
      log.error('error::settingLanguage', language, error);
      return;
    }
    // The answer to an earlier choice can be the later one.
    if (lastChoice.current === language) void setLocale(language);
  };
}
