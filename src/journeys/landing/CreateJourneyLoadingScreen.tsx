import {LoadingScreen} from '@/core/navigation/LoadingScreen';
import {SCREENS} from '@/core/screens';
import {useForwardDeepLink} from './useForwardDeepLink';

/** Deep links to a new journey open this screen, which forwards to the right one. */
export function CreateJourneyLoadingScreen() {
  useForwardDeepLink(SCREENS.createJourney);
  return <LoadingScreen />;
}
