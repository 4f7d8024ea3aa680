import {useNavigation} from '@react-navigation/native';
import type {NavigationHandle} from '@/core/navigation/levels';
import type {RouteName} from '@/core/screens';

/** Whether the journeys tab has this screen: a button that leads nowhere is left out. */
export const useHasScreen = (name: RouteName) =>
  useNavigation<NavigationHandle>().getState().routeNames.includes(name);
