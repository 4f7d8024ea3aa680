import {useNavigation} from '@react-navigation/native';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TRButton} from '@/ui/buttons/TRButton';
import type {OverviewTab} from './useCollapsedLabel';

type Props = {activeTab: OverviewTab; isCollapsed: boolean};

/** Floats over the lists. Users without an account are asked to sign in first. */
export function CreateJourneyButton({activeTab, isCollapsed}: Props) {
  const {navigate} = useNavigation();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const {setRedirectTo} = useAuthRedirect();
  const isLoggedIn = useIsLoggedIn();
  const label = formatMessage('journeys.discover.createNewJourney');

  const create = () => {
    const source = activeTab === 'discoverJourneys' ? 'discover_tab' : 'my_journeys_tab';
    logEvent(ANALYTICS_EVENT.JOURNEYS_CTA_CREATE_NEW_JOURNEY, {source});
    const params = {searchPlaceholder: formatMessage('journeys.discover.searchPlaceholder')};
    if (isLoggedIn) return navigate(SCREENS.createJourney, params);
    const screen = {screen: SCREENS.createJourney, params, initial: false};
    setRedirectTo({
      name: NAVIGATORS.tab,
      params: {screen: NAVIGATORS.journeys, params: screen},
    });
    return navigate(SCREENS.onboarding);
  };
  return (
    <TRButton
      {...(isCollapsed ? {accessibilityLabel: label} : {title: label})}
      animated
      variant="CTAPineGreen"
      iconLeading="plus"
      className="absolute bottom-4 self-center tr-shadow"
      onPress={create}
    />
  );
}
