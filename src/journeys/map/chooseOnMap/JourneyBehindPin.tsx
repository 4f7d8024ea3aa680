import {useEffect, useRef} from 'react';
import {useMapStore} from '@/map/MapContext';
import {toCoordinate} from '@/map/geometry';
import {useChooseOnMapPreviewStore} from '../chooseOnMapPreview';
import {isPlaceable} from '../coordinates';
import {JourneyRouteOverlay} from '../JourneyRouteOverlay';

/** The current stops and route. The map shows them at first, and later moves only by the user. */
export function JourneyBehindPin() {
  const map = useMapStore();
  const {preview} = useChooseOnMapPreviewStore();
  const hasFitted = useRef(false);
  useEffect(() => {
    const {journeyItems = [], routeCoordinates} = preview ?? {};
    const hasWay = routeCoordinates && routeCoordinates.length > 1;
    const coordinates = hasWay
      ? routeCoordinates
      : journeyItems.filter(isPlaceable).map(toCoordinate);
    if (hasFitted.current || !coordinates.length) return;
    hasFitted.current = true;
    map.getState().setFitToCoordinates({coordinates, edgePadding: aroundJourney, animated: false});
  }, [map, preview]);
  return (
    <JourneyRouteOverlay
      journeyItems={preview?.journeyItems ?? none}
      routeCoordinates={preview?.routeCoordinates}
    />
  );
}

const none = [] as const;
const aroundJourney = {top: 120, right: 40, bottom: 220, left: 40};
