import {useEffect, useMemo, useRef} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {LocationDetailed} from '@/api/search/types.gen';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {FillingMap} from '@/map/FillingMap';
import {LocationCardPreview} from '@/map/LocationCardPreview';
import {MapProvider, useMapStore, useSelectedMarker} from '@/map/MapContext';
import {MapMode, type MarkerItem} from '@/map/mapState';
import {useLastSharedFavorite} from './useLastSharedFavorite';

type Props = {
  sitesList: readonly LocationDetailed[];
  /** Runs after the page of the selected location has begun to open. */
  onLocationPress?: () => void;
  /** Called with the height of the selected location's card. */
  onCardHeightChange: (height: number) => void;
  /** Slug of a shared list, or id of an own one. */
  slug?: string;
};

/** A list's locations as pins. The first time the map shows all, afterwards the last region. */
export function FavoritesListDetailsMap(props: Props) {
  const {selectedMarkerId, region, zoomLevel} = useLastSharedFavorite(props.slug).data;
  return (
    <MapProvider initial={{selectedMarkerId, region, zoomLevel}}>
      <ListMap {...props} />
    </MapProvider>
  );
}

function ListMap({sitesList, onLocationPress, onCardHeightChange, slug}: Props) {
  const {selectedMarkerId, setSelectedMarkerId} = useSelectedMarker();
  usePins(sitesList);
  useSaveMapState(slug);
  return (
    <View className="flex-1">
      <FillingMap mapMode={MapMode.FAVOURITE} edgePadding={padding} />
      <LocationCardPreview
        poiId={selectedMarkerId}
        source={DetailPageContainerSource.favoritesMap}
        closePreview={() => setSelectedMarkerId(undefined)}
        onLocationPress={onLocationPress}
        onHeightChange={onCardHeightChange}
      />
    </View>
  );
}

/** Keeps the credit line above the button that leads back to the list. */
const padding = {top: 40, right: 20, bottom: 68, left: 20};

/** Keeps all pins fully visible between the page's buttons and the credit line. */
const pinsPadding = {top: 92, right: 24, bottom: 92, left: 24};

function usePins(sitesList: readonly LocationDetailed[]) {
  const map = useMapStore();
  const {top} = useSafeAreaInsets();
  const markers = useMemo(() => sitesList.flatMap(toMarker), [sitesList]);
  const pins = markers.map(({id}) => id).join();
  // With a remembered region, the camera doesn't move to these pins.
  const lastPins = useRef(map.getState().region && pins);
  useEffect(() => {
    map.setState({markers});
    // Any change of a list reloads the locations. Don't move the camera if the pins are the same.
    if (pins === lastPins.current) return;
    lastPins.current = pins;
    const edgePadding = {...pinsPadding, top: top + pinsPadding.top};
    map.setState({fitToCoordinates: {coordinates: markers, edgePadding, animated: false}});
  }, [map, markers, pins, top]);
}

/** Not every location has a position. */
const toMarker = ({id, location, filters}: LocationDetailed): MarkerItem[] => {
  if (!location?.lat || !location.lon) return [];
  const {lat: latitude, lon: longitude} = location;
  return [{id, latitude, longitude, type: filters.poiType, isFavorite: true}];
};

function useSaveMapState(slug?: string) {
  const map = useMapStore();
  const {mutate} = useLastSharedFavorite(slug);
  useEffect(
    () =>
      map.subscribe(({selectedMarkerId, region, zoomLevel}) =>
        mutate((known) => ({...known, selectedMarkerId, region, zoomLevel})),
      ),
    [map, mutate],
  );
}
