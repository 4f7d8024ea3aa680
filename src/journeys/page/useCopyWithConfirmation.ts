import {useNavigation} from '@react-navigation/native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import type {Routes} from '@/core/navigation/routes';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {alert} from '@/platform/dialogs';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {toast} from '@/ui/toast';
import {useCopyJourney} from '../edit/useCopyJourney';
import {useJourney} from './JourneyContext';

/** Copies the journey after a confirmation. Opens the copy if the user is still on this page. */
export function useCopyWithConfirmation() {
  const {journey} = useJourney();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const navigation = useNavigation<StackNavigation>();
  const {copyJourney, isLoading: isCopying} = useCopyJourney(journey.id ?? '');

  const copy = useOneAtATime(async () => {
    const {id: journeyId, permalink} = (await copyJourney().catch(() => null)) ?? {};
    if (!journeyId || !permalink) {
      toast.show({type: 'error', text1: formatMessage('journeys.details.copyJourneyFailed')});
      return;
    }
    logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_COPY);
    // The user is on another screen by now. Don't interrupt them.
    if (!navigation.isFocused()) {
      toast.show({type: 'success', text1: formatMessage('journeys.copy.done')});
      return;
    }
    navigation.popTo(SCREENS.journeysOverview);
    navigation.navigate(SCREENS.journeyDetails, {journeyId, permalink});
  });
  const askToCopy = () =>
    alert(
      formatMessage('journey.copy.confirmTitle'),
      formatMessage('journey.copy.confirmMessage'),
      [
        {text: formatMessage('general.button.cancel'), style: 'cancel'},
        {text: formatMessage('journeys.copy.button'), onPress: () => void copy()},
      ],
    );
  return {askToCopy, isCopying};
}

type StackNavigation = {
  isFocused(): boolean;
  popTo(name: string): void;
  navigate(name: string, params: Routes['journeyDetailsScreen']): void;
};
