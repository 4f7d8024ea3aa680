import {useRoute, type RouteProp} from '@react-navigation/native';
import {useHeld} from '@/core/hooks/useHeld';
import type {Routes} from '@/core/navigation/routes';
import {Waiting} from '@/core/navigation/Waiting';
import {SCREENS} from '@/core/screens';
import {useOpenOverOverview} from './useOpenOverOverview';

/** Deep links to a journey open this screen, which forwards to the journey's page. */
export function JourneyDetailsLoadingScreen() {
  const {params = {}} = useRoute<RouteProp<Routes, 'journeyDetailsLoadingScreen'>>();
  const {username, slug} = params;
  const names = {...(username && {username}), ...(slug && {slug})};
  useOpenOverOverview(SCREENS.journeyDetails, useHeld(names, [username, slug]));
  return <Waiting />;
}
