import {useMemo} from 'react';
import type {Coordinate} from '@/map/mapState';
import {WaypointsView} from '@/map/WaypointsView';
import {pickCoordinate} from '@/map/geometry';
import {colors} from '@/ui/theme/tokens';
import type {JourneyItem} from '../data/journeyItem';
import {hasPosition} from './coordinates';
import {JourneyMarker} from './JourneyMarker';
import {useShowAddedStops} from './useShowAddedStops';

type Props = {
  journeyItems: readonly JourneyItem[];
  routeCoordinates?: readonly Coordinate[] | null;
  /** If set, the line of the route is hidden. */
  routeError?: Error | null;
  clickable?: boolean;
  /** After a stop was added, the map moves to show the whole journey. */
  autoFit?: boolean;
  focusedJourneyItemId?: string;
};

/** The stops of a journey and the route through them. Has to be inside a `MapContainer`. */
export function JourneyRouteOverlay({
  journeyItems,
  routeCoordinates,
  routeError,
  clickable = true,
  autoFit = true,
  focusedJourneyItemId,
}: Props) {
  const itemsOnMap = useMemo(() => journeyItems.filter(hasPosition), [journeyItems]);
  const points = useMemo(() => itemsOnMap.map(pickCoordinate), [itemsOnMap]);
  useShowAddedStops({
    count: journeyItems.length,
    points,
    route: routeCoordinates,
    isActive: autoFit,
  });
  const hasRoute = points.length > 1 && !routeError;
  return (
    <>
      {hasRoute && (
        <WaypointsView
          polylines={routeCoordinates ?? undefined}
          strokeColor={colors['brand-tr-orange']}
        />
      )}
      {itemsOnMap.map((item, index) => (
        <JourneyMarker
          key={item.id}
          item={item}
          index={index}
          clickable={clickable}
          showIndexBadge={itemsOnMap.length > 1}
          highlighted={item.id === focusedJourneyItemId}
        />
      ))}
    </>
  );
}
