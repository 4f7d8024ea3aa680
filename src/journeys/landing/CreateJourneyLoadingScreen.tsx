import {Waiting} from '@/core/navigation/Waiting';
import {SCREENS} from '@/core/screens';
import {useOpenOverOverview} from './useOpenOverOverview';

/** Deep links to a new journey open this screen, which forwards to the right one. */
export function CreateJourneyLoadingScreen() {
  useOpenOverOverview(SCREENS.createJourney);
  return <Waiting />;
}
