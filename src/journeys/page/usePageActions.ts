import {useNavigation} from '@react-navigation/native';
import {getWebsiteUrl} from '@/api/localeMapping';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {shareTextOrThrow} from '@/ui/shareText';
import {toast} from '@/ui/toast';
import {useSignInPrompt} from '../cards/useSignInPrompt';
import {useGetMeJourneys} from '../data/useGetMeJourneys';
import {useToggleJourneyFavorite} from '../edit/useToggleJourneyFavorite';
import {useJourney} from './JourneyContext';
import {toEventData} from './toEventData';

export type PageActions = ReturnType<typeof usePageActions>;

/** The actions that both the hero and the header offer. */
export function usePageActions() {
  const {id = ''} = useJourney().journey;
  const {goBack} = useNavigation();
  const {isJourneyFavorited} = useGetMeJourneys();
  return {
    goBack,
    share: useShare(),
    toggleFavorite: useToggleFavorite(),
    isFav: isJourneyFavorited(id),
  };
}

function useToggleFavorite() {
  const {journey} = useJourney();
  const {logEvent} = useAnalytics();
  const isLoggedIn = useIsLoggedIn();
  const askToSignIn = useSignInPrompt();
  const {toggleFavorite} = useToggleJourneyFavorite(journey.id ?? '');
  return useStableCallback(async () => {
    if (!isLoggedIn) return askToSignIn();
    try {
      const response = await toggleFavorite();
      if (!response?.isFavorited) return;
      logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_ADD_TO_FAVORITES, toEventData(journey));
    } catch {
      // `toggleFavorite` has already shown a toast.
    }
  });
}

/** Shares the journey's page on the website, in the traveller's language. */
function useShare() {
  const {journey} = useJourney();
  const {locale, formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  return useOneAtATime(async () => {
    const {permalink, name = ''} = journey;
    if (!permalink) return;
    logEvent(ANALYTICS_EVENT.JOURNEY_DETAILPAGE_SHARE, toEventData(journey));
    const message = formatMessage('share.journey.message.general', {name});
    try {
      await shareTextOrThrow(`${message}\n\n${getWebsiteUrl(locale, `/users/${permalink}`)}`);
    } catch (error) {
      log.error('Error sharing a journey', error);
      toast.show({type: 'error', text1: formatMessage('auth.error.genericError')});
    }
  });
}
