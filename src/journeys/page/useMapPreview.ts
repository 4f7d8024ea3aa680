import {useNavigation} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {SCREENS} from '@/core/screens';
import {transformDestinationToJourneyItem} from '../data/journeyItem';
import {useJourney} from './JourneyContext';

type Params = Routes['journeyMapPreviewScreen'];

/** Returns a function that opens the map of the whole journey, or focuses it on one place. */
export function useMapPreview() {
  const {journey} = useJourney();
  const {navigate} = useNavigation();
  return (focus?: Partial<Params>) => {
    const {name = '', destinations = [], routeInfo, routeOptions} = journey;
    const line = routeInfo?.coordinates?.map(({lat, lon}) => ({latitude: lat, longitude: lon}));
    navigate(SCREENS.journeyMapPreview, {
      title: name,
      journeyItems: destinations.map(transformDestinationToJourneyItem),
      routeCoordinates: line ?? null,
      ...(routeOptions && {routeOptions}),
      ...focus,
    });
  };
}
