import {useMemo} from 'react';
import {useRoute, type RouteProp} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {LoadingScreen} from '@/core/navigation/LoadingScreen';
import {SCREENS} from '@/core/screens';
import {useForwardDeepLink} from './useForwardDeepLink';

/** Deep links to a journey open this screen, which forwards to the journey's page. */
export function JourneyDetailsLoadingScreen() {
  const {params = {}} = useRoute<RouteProp<Routes, 'journeyDetailsLoadingScreen'>>();
  const {username, slug} = params;
  const names = useMemo(
    () => ({...(username && {username}), ...(slug && {slug})}),
    [username, slug],
  );
  useForwardDeepLink(SCREENS.journeyDetails, names);
  return <LoadingScreen />;
}
