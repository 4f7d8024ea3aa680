import {useEffect, useRef, useState} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useStore} from 'zustand';
import {POI_TYPES} from '@/core/constants';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {SCREENS} from '@/core/screens';
import {
  getScreenCentre,
  getZoomlevel,
  USER_ZOOM_LEVEL,
  type ArrayBoundingBox,
} from '@/map/geometry';
import {useMapStore} from '@/map/MapContext';
import type {MapRegion} from '@/map/mapState';
import {centerOf} from '@/platform/map/mercator';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {GLOBAL_FILTER} from '../filtersSlice';
import type {PickedItem, SearchPageParams} from '../searchPageParams';
import {useFilters} from '../useFilters';
import {readCentre, readCorners, readFilters, readNumber} from './readParams';
import {SearchVisualType, useSearchContext} from './SearchContext';

/** For links that bring filters and say nothing of a place. */
const defaultCentre = {latitude: 52.1326, longitude: 5.2913};
/** The map first shows the centre, then moves to fit the whole box. In milliseconds. */
const FIT_DELAY_MS = 1000;
const typesOnMap: (string | undefined)[] = [
  POI_TYPES.CAMPING,
  POI_TYPES.CAMPERSPOT,
  POI_TYPES.SERVICESPOT,
];

/** Converts the route's parameters to filters, a place, camera moves and a view. */
export function useSearchPage(params: SearchPageParams) {
  const map = useMapStore();
  const {showSearchVisualType, setSearchVisualType} = useSearchContext();
  const {setFilters} = useFilters(GLOBAL_FILTER);
  const [selectedPlace, setSelectedPlace] = useState<PickedItem>();
  /** The selected place until the map has reached it. Until then, `region` is still the old one. */
  const [cameraTarget, setCameraTarget] = useState<PickedItem>();
  /** True if the camera was sent to a place, so the map must not go back to its previous region. */
  const isAtPlaceRef = useRef(false);

  const applyFilters = useStableCallback(() => {
    if (params.name && readCentre(params)) setFilters([]);
    const filters = readFilters(params);
    if (!filters.length) return;
    setFilters(filters);
    if (params.lat || params.lon) return;
    map.getState().setZoomToCoordinate({coordinate: defaultCentre, zoomLevel: 4});
  });

  const selectPlace = useStableCallback(({data: place}: SearchPageParams) => {
    const isOnMap = typesOnMap.includes(place?.type);
    if (isOnMap) setSearchVisualType(SearchVisualType.Map);
    setSelectedPlace(place);
    if (!place?.location) return;
    isAtPlaceRef.current = true;
    setCameraTarget(place);
    const {setUserInteracted, setZoomToCoordinate} = map.getState();
    // Only later drags deselect the place.
    setUserInteracted(false);
    setZoomToCoordinate({
      coordinate: {latitude: place.location.lat, longitude: place.location.lon},
      zoomLevel: getZoomlevel(place.type),
      animated: isOnMap || showSearchVisualType === SearchVisualType.Map,
    });
  });

  // Each navigation creates a new `params` object, so this also runs if the values are the same.
  useEffect(() => {
    const {setZoomToCoordinate, setFitToCoordinates} = map.getState();
    applyFilters();
    const centre = readCentre(params);
    const zoomLevel = readNumber(params.zoom) ?? USER_ZOOM_LEVEL;
    if (centre) setZoomToCoordinate({coordinate: centre, zoomLevel});
    selectPlace(params);

    const corners = readCorners(params);
    if (!corners) return undefined;
    const fit = () => setFitToCoordinates({coordinates: corners, animated: true});
    const timer = setTimeout(fit, FIT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [params, map, applyFilters, selectPlace]);

  useOpenListForSort(params);

  useEffect(
    () =>
      map.subscribe(({region, userInteracted}, before) => {
        if (region !== before.region) setCameraTarget(undefined);
        if (userInteracted && !before.userInteracted) setSelectedPlace(undefined);
      }),
    [map],
  );

  return {
    selectedPlace,
    cameraTarget,
    markUserInteraction: useStableCallback(() => {
      map.getState().setUserInteracted(true);
      setSelectedPlace(undefined);
    }),
    switchView: useSwitchView(isAtPlaceRef),
    openSearch: useOpenSearch(),
  };
}

/**
 * A link with a sort order opens the list, but only once, and only after the map has reached the
 * place of the link, because the list searches in the map's region.
 */
function useOpenListForSort(params: SearchPageParams) {
  const {sort} = params;
  const {setSearchVisualType} = useSearchContext();
  const isInPlace = useStore(useMapStore(), ({region}) => !!region && isAtPlace(region, params));
  const isDone = useRef(false);
  useEffect(() => {
    if (!sort || !isInPlace || isDone.current) return;
    isDone.current = true;
    setSearchVisualType(SearchVisualType.List);
  }, [sort, isInPlace, setSearchVisualType]);
}

/** Whether the place of a link is in the middle of the map. True for links without a place. */
function isAtPlace(region: MapRegion, params: SearchPageParams) {
  const [first, last = first] = readCorners(params) ?? [readCentre(params)];
  if (!first || !last) return true;
  const box: ArrayBoundingBox = [first.longitude, last.latitude, last.longitude, first.latitude];
  const [longitude, latitude] = centerOf(box);
  const centre = getScreenCentre(region);
  const distance = Math.hypot(centre.longitude - longitude, centre.latitude - latitude);
  return distance < region.latitudeDelta / 10;
}

function useSwitchView(isAtPlaceRef: {current: boolean}) {
  const map = useMapStore();
  const {showSearchVisualType, setSearchVisualType} = useSearchContext();
  const {logEvent, logRoute} = useAnalytics();
  return useStableCallback(() => {
    const isMap = showSearchVisualType === SearchVisualType.Map;
    const next = isMap ? SearchVisualType.List : SearchVisualType.Map;
    logEvent(ANALYTICS_EVENT.SEARCH_VISUALTYPE_CHANGE, {changedTo: next});
    logRoute(isMap ? 'SearchListScreen' : 'SearchMapScreen');

    const {region, zoomLevel, setUserInteracted, setZoomToCoordinate} = map.getState();
    setUserInteracted(false);
    if (!isMap && !isAtPlaceRef.current && region && zoomLevel !== undefined) {
      setZoomToCoordinate({coordinate: getScreenCentre(region), zoomLevel});
    }
    isAtPlaceRef.current = false;
    setSearchVisualType(next);
  });
}

function useOpenSearch() {
  const {showSearchVisualType: source} = useSearchContext();
  const {logEvent} = useAnalytics();
  const navigation = useNavigation();
  return useStableCallback((searchValue?: string) => {
    logEvent(ANALYTICS_EVENT.SEARCH_TAP_SEARCH_BAR, {source});
    navigation.navigate(SCREENS.searchScreen, {source, searchValue});
  });
}
