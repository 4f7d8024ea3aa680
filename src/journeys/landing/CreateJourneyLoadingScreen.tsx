import {Waiting} from '@/core/navigation/Waiting';
import {SCREENS} from '@/core/screens';
import {useOpenOverOverview} from './useOpenOverOverview';

/** Begins a new journey for a link. */
export function CreateJourneyLoadingScreen() {
  useOpenOverOverview(SCREENS.createJourney);
  return <Waiting />;
}
