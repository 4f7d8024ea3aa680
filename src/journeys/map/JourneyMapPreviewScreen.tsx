import {useEffect, useLayoutEffect, useMemo, useState} from 'react';
import {View} from 'react-native';
import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {Routes} from '@/core/navigation/routes';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import {FillingMap} from '@/map/FillingMap';
import {MapProvider, useMapRegion, useMapStore} from '@/map/MapContext';
import {MapMode, MapStyle, type Coordinate} from '@/map/mapState';
import {Options} from '@/map/Options';
import {pickCoordinate} from '@/map/geometry';
import {useOfflineTileUrls} from '@/map/useOfflineTileUrls';
import {MapPin} from '@/platform/map';
import {Touchable} from '@/ui/buttons/Touchable';
import {Icon} from '@/ui/Icon';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {colors} from '@/ui/theme/tokens';
import type {JourneyItem} from '../data/journeyItem';
import {useJourneyDirections} from '../data/useJourneyDirections';
import {hasPosition} from './coordinates';
import {JourneyPin} from './JourneyPin';
import {JourneyRouteOverlay} from './JourneyRouteOverlay';

type Params = Routes['journeyMapPreviewScreen'];

/** A read-only map of a journey. Shows the whole journey, or focuses on one place. */
export function JourneyMapPreviewScreen() {
  const {params} = useRoute<RouteProp<Routes, 'journeyMapPreviewScreen'>>();
  const {title} = params;
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({title}), [navigation, title]);
  return (
    <MapProvider>
      <JourneyMapPreviewView {...params} />
    </MapProvider>
  );
}

function JourneyMapPreviewView({
  journeyItems,
  routeCoordinates,
  routeOptions,
  focusedJourneyItemId,
  highlightedLocation,
}: Params) {
  const {region} = useMapRegion();
  const offlineTileUrls = useOfflineTileUrls(region);
  const itemsOnMap = useMemo(() => journeyItems.filter(hasPosition), [journeyItems]);
  const points = useMemo(() => itemsOnMap.map(pickCoordinate), [itemsOnMap]);
  const directions = useJourneyDirections(points, routeOptions);
  const highlightedItem =
    highlightedLocation && hasPosition(highlightedLocation) && highlightedLocation;
  const focused = focusedJourneyItemId
    ? itemsOnMap.find(({id}) => id === focusedJourneyItemId)
    : highlightedItem || undefined;
  useCamera(points, focused);
  return (
    <View className="flex-1">
      <FillingMap
        mapMode={MapMode.SHOWONMAP}
        edgePadding={padding}
        offlineTileUrls={offlineTileUrls}
      >
        <JourneyRouteOverlay
          journeyItems={itemsOnMap}
          routeCoordinates={
            routeCoordinates?.length ? routeCoordinates : directions.routeCoordinates
          }
          routeError={directions.error}
          clickable={false}
          autoFit={false}
          focusedJourneyItemId={focusedJourneyItemId}
        />
        {highlightedItem && <HighlightedPin item={highlightedItem} />}
      </FillingMap>
      <MapStyleButton />
    </View>
  );
}

/** No padding at the bottom, so that the map's credit line stays at the lower edge. */
const padding = {top: 80, right: 40, bottom: 0, left: 40};
/** Keeps the stops clear of the credit line and the round button. */
const stopsPadding = {...padding, bottom: 80};
const CLOSE_UP_ZOOM = 14;
const SURROUNDINGS_ZOOM = 11;

function useCamera(points: readonly Coordinate[], focused?: Coordinate) {
  const map = useMapStore();
  useEffect(() => {
    if (!points.length) return;
    const {setZoomToCoordinate, setFitToCoordinates} = map.getState();
    if (points.length === 1) {
      setZoomToCoordinate({coordinate: points[0], zoomLevel: CLOSE_UP_ZOOM, animated: false});
    } else if (focused) {
      const coordinate = pickCoordinate(focused);
      setZoomToCoordinate({coordinate, zoomLevel: SURROUNDINGS_ZOOM, animated: true});
    } else setFitToCoordinates({coordinates: points, edgePadding: stopsPadding, animated: false});
  }, [map, points, focused]);
}

/** Lies above all stops. */
const HighlightedPin = ({item}: {item: JourneyItem & Coordinate}) => (
  <MapPin id="journey-highlight" at={[item.longitude, item.latitude]} anchor="bottom" rank={999}>
    <JourneyPin item={{pinIcon: item.pinIcon}} size={50} isHighlighted />
  </MapPin>
);

/** The button that opens the map styles. */
function MapStyleButton() {
  const map = useMapStore();
  const {formatMessage} = useIntl();
  const {bottom} = useSafeAreaInsets();
  const isOffline = useIsOffline();
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => map.getState().setMapStyle(MapStyle.STANDARD), [map]);
  return (
    <View
      className="absolute right-4 items-end gap-3"
      style={[pointerEventsBoxNone, {bottom: bottom + 16}]}
    >
      {isOpen && <Options onClose={() => setIsOpen(false)} />}
      <Touchable
        aria-label={formatMessage('app.search.viewmode.title')}
        className="size-14 items-center justify-center rounded-full bg-white tr-shadow"
        onPress={() => setIsOpen(!isOpen)}
      >
        <Icon name={isOffline ? 'offline' : 'layers'} fill={colors['brand-tr-pinegreen']} />
      </Touchable>
    </View>
  );
}
