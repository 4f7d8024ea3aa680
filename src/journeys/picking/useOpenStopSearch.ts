import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {SCREENS} from '@/core/screens';
import type {Coordinate} from '@/map/mapState';
import type {SearchScreenParams} from '@/search/searchScreenParams';
import type {JourneyItem} from '../data/journeyItem';
import {useChooseOnMapPreviewStore} from '../map/chooseOnMapPreview';
import {getCoordinateKey, hasPosition} from '../map/coordinates';

type Journey = {
  journeyItems: readonly JourneyItem[];
  routeCoordinates: readonly Coordinate[];
  /** Tells the search where to return the picked place. */
  target: Pick<SearchScreenParams, 'source' | 'journeyId'>;
};

/** Opens the search for another stop. From there, `ChooseOnMapScreen` shows the current stops. */
export function useOpenStopSearch({journeyItems, routeCoordinates, target}: Journey) {
  const {navigate} = useNavigation();
  const {setPreview} = useChooseOnMapPreviewStore.getState();
  useEffect(() => () => setPreview({journeyItems: [], routeCoordinates: null}), [setPreview]);
  return useStableCallback((searchValue?: string) => {
    const hasRoute = routeCoordinates.length > 0;
    setPreview({journeyItems, routeCoordinates: hasRoute ? routeCoordinates : null});
    navigate(SCREENS.searchScreen, {
      ...target,
      searchValue,
      existingOsmIds: journeyItems.flatMap(({osmId}) => osmId ?? []),
      existingCoordinateKeys: journeyItems.filter(hasPosition).map(getCoordinateKey),
    });
  });
}
