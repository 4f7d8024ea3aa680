import {useEffect, useState} from 'react';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {USER_LOCATION} from '@/map/geometry';
import {useMapStore, useSelectedMarker} from '@/map/MapContext';
import type {Coordinate, MarkerId} from '@/map/mapState';
import {useReverseGeocodedPlace} from '@/search/useReverseGeocodedPlace';
import {PLACE_TYPE, type JourneyItem} from '../data/journeyItem';
import type {ActivityPick, JourneyPick} from '../journeyParams';
import {usePickedItem} from './usePickedItem';

/** The route parameters with which other screens return a picked place. */
export type PickParams = {data?: ActivityPick; autoAdd?: boolean};

type PickState = {
  place?: JourneyPick;
  point?: Coordinate;
  /** The name that the user types for the point. */
  name: string;
  /** Was chosen on the map of another screen. */
  isChosenOnMap?: boolean;
  /** Will be added to the journey automatically. */
  willAutoAdd?: boolean;
};
const noPick: PickState = {name: ''};

type Options = {
  /** The journey is still loading, so nothing can be added yet. */
  isJourneyLoading?: boolean;
  /** Without `osmId`, a place gets its town's OSM id rather than the one contained in its `id`. */
  prefersCityOsmId?: boolean;
  /** The zoom level for a place that another screen has returned. */
  toZoomLevel: (data: JourneyPick) => number;
  /** True if the map should only show the position, without picking it. */
  isOnlyPosition?: (data: JourneyPick) => boolean;
  /** Adds a pick automatically. If `isChosenOnMap`, recognise duplicates by their position. */
  onAutoAdd?: (item: JourneyItem, isChosenOnMap: boolean) => void;
};

export type CurrentPick = ReturnType<typeof usePick>;

/**
 * The site, place or map point that the user is about to add to the journey. It was pressed on the
 * map or comes with the route's `params`, where each new `data` object counts as a new pick.
 */
export function usePick(params: PickParams = noParams, options: Options) {
  const {selectedMarkerId: markerId} = useSelectedMarker();
  const map = useMapStore();
  const [pickState, setPickState] = useState(noPick);
  const replacePick = (next: PickState, marker?: MarkerId) => {
    setPickState(next);
    map.getState().setSelectedMarkerId(marker);
  };
  const isLocating = usePickFromParams(params, options, {replacePick, setPickState});

  // A selected site takes precedence over an earlier pick.
  const place = markerId ? undefined : pickState.place;
  const point = markerId ? undefined : pickState.point;
  const {item, hasPin, isLoading, cityAndRegion} = usePickedItem(
    {
      markerId,
      place,
      point,
      name: pickState.name,
      skipsLookup: pickState.isChosenOnMap && pickState.willAutoAdd,
    },
    options,
  );
  const clear = useStableCallback(() => replacePick(noPick));
  const isReady = !!item?.name && !isLoading && !isLocating && !options.isJourneyLoading;
  const {willAutoAdd = false, isChosenOnMap = false} = pickState;
  const onAutoAdd = useStableCallback(options.onAutoAdd);
  useEffect(() => {
    if (!willAutoAdd || !isReady || !item) return;
    clear();
    onAutoAdd(item, isChosenOnMap);
  }, [willAutoAdd, isReady, item, isChosenOnMap, clear, onAutoAdd]);

  return {
    markerId,
    place,
    point,
    name: pickState.name,
    setName: useStableCallback((name: string) => setPickState((now) => ({...now, name}))),
    cityAndRegion,
    /** The pick as a stop. Undefined while the data of a site is loading. */
    item,
    /** The map already has a pin for the pick. */
    hasPin,
    /** The pick can be added now. */
    isReady,
    /** The card of the pick is open or about to open, so the sheet has to close. */
    isCardShown: isLocating || (!willAutoAdd && !!(markerId || point || place?.name)),
    pickPoint: useStableCallback((at: Coordinate) => replacePick({name: '', point: at})),
    clear,
  };
}

const noParams: PickParams = {};

type Setters = {
  replacePick: (next: PickState, marker?: MarkerId) => void;
  setPickState: (change: (now: PickState) => PickState) => void;
};

/** Picks the place in `params` and moves the map there. Looks up a name for the user's position. */
function usePickFromParams(
  {data, autoAdd}: PickParams,
  options: Options,
  {replacePick, setPickState}: Setters,
) {
  const map = useMapStore();
  const {reverseGeocode, isLoading} = useReverseGeocodedPlace();
  const applyParams = useStableCallback(() => {
    const isPicked = data && !options.isOnlyPosition?.(data);
    replacePick(
      isPicked ? toPickState(data, autoAdd) : noPick,
      isPicked ? data.selectedMarkerId : undefined,
    );
    const location = data && toLocation(data);
    if (location) {
      const {lat: latitude, lon: longitude} = location;
      map.getState().setZoomToCoordinate({
        coordinate: {latitude, longitude},
        zoomLevel: options.toZoomLevel(data),
        animated: true,
      });
    }
  });
  useEffect(() => {
    applyParams();
    const location = data?.id === USER_LOCATION ? toLocation(data) : undefined;
    if (!location) return undefined;
    let isOutdated = false;
    const {lat: latitude, lon: longitude} = location;
    reverseGeocode({latitude, longitude}).then(
      (found) => {
        if (!found || isOutdated) return;
        const {location: _, ...names} = found;
        setPickState((now) => ({...now, place: now.place && {...now.place, ...names}}));
      },
      (error) => log.warn('The current position could not be named', error),
    );
    return () => {
      isOutdated = true;
    };
  }, [data, applyParams, reverseGeocode, setPickState]);
  return isLoading;
}

/** Stops without a position pass 0, 0. */
export const toLocation = ({location, lat, lon}: ActivityPick) => {
  const position = {lat: Number(lat), lon: Number(lon)};
  const isKnown = Number.isFinite(position.lat + position.lon) && position.lat + position.lon !== 0;
  return location ?? (isKnown ? position : undefined);
};

function toPickState(data: ActivityPick, autoAdd = false): PickState {
  const {selectedMarkerId, isChooseOnMap, name = data.title ?? '', type} = data;
  const location = toLocation(data);
  if (selectedMarkerId) return noPick;
  const willAutoAdd = autoAdd && !!name.trim();
  if (isChooseOnMap && location) {
    const point = {latitude: location.lat, longitude: location.lon};
    return {point, name, isChosenOnMap: true, willAutoAdd};
  }
  const place = {...data, location, name, type: PLACE_TYPE.includes(type) ? type : 'region'};
  return {place, name: '', willAutoAdd};
}
