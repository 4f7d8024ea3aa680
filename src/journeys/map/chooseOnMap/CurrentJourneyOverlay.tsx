import {useEffect} from 'react';
import {useMapStore} from '@/map/MapContext';
import {pickCoordinate} from '@/map/geometry';
import {useChooseOnMapPreviewStore} from '../chooseOnMapPreview';
import {hasPosition} from '../coordinates';
import {JourneyRouteOverlay} from '../JourneyRouteOverlay';

/** The current stops and route. The map shows them at first, and later moves only by the user. */
export function CurrentJourneyOverlay() {
  const map = useMapStore();
  const {preview} = useChooseOnMapPreviewStore();
  useEffect(() => {
    const {journeyItems = [], routeCoordinates} = preview ?? {};
    const hasRoute = routeCoordinates && routeCoordinates.length > 1;
    const coordinates = hasRoute
      ? routeCoordinates
      : journeyItems.filter(hasPosition).map(pickCoordinate);
    if (!coordinates.length) return;
    map.getState().setFitToCoordinates({coordinates, edgePadding: journeyPadding, animated: false});
  }, [map, preview]);
  return (
    <JourneyRouteOverlay
      journeyItems={preview?.journeyItems ?? none}
      routeCoordinates={preview?.routeCoordinates}
    />
  );
}

const none = [] as const;
const journeyPadding = {top: 120, right: 40, bottom: 220, left: 40};
