import {useEffect, useState} from 'react';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {useMapStore, useSelectedMarker} from '@/map/MapContext';
import type {Coordinate, MarkerId} from '@/map/mapState';
import {USER_LOCATION} from '@/search/searchScreenParams';
import {useReverseGeocodedPlace} from '@/search/useReverseGeocodedPlace';
import {PLACE_TYPE, type JourneyItem} from '../data/journeyItem';
import type {JourneyPick} from '../journeyParams';
import {usePickedItem} from './usePickedItem';

/** The route parameters with which other screens return a picked place. */
export type BroughtParams = {data?: JourneyPick; autoAdd?: boolean};

type Held = {
  place?: JourneyPick;
  point?: Coordinate;
  /** The name that the user types for the point. */
  name: string;
  /** Was chosen on the map of another screen. */
  isChosenOnMap?: boolean;
  /** Will be added to the journey automatically. */
  isOnItsWay?: boolean;
};
const nothing: Held = {name: ''};

type Options = {
  /** The journey is still loading, so nothing can be added yet. */
  isTooEarly?: boolean;
  /** Without `osmId`, a place gets its town's OSM id rather than the one contained in its `id`. */
  prefersCityOsmId?: boolean;
  /** The zoom level for a place that another screen has returned. */
  toZoomLevel: (data: JourneyPick) => number;
  /** True if the map should only show the position, without picking it. */
  isOnlyLook?: (data: JourneyPick) => boolean;
  /** Adds a pick automatically. If `isChosenOnMap`, recognise duplicates by their position. */
  onAutoAdd?: (item: JourneyItem, isChosenOnMap: boolean) => void;
};

export type Pick = ReturnType<typeof usePick>;

/**
 * The site, place or map point that the user is about to add to the journey. It was pressed on the
 * map or comes with the route's `params`, where each new object counts as a new pick.
 */
export function usePick(params: BroughtParams = noParams, options: Options) {
  const {selectedMarkerId: markerId} = useSelectedMarker();
  const map = useMapStore();
  const [held, setHeld] = useState(nothing);
  const hold = (next: Held, marker?: MarkerId) => {
    setHeld(next);
    map.getState().setSelectedMarkerId(marker);
  };
  const isLocating = useBrought(params, options, {hold, setHeld});

  // A selected site takes precedence over an earlier pick.
  const place = markerId ? undefined : held.place;
  const point = markerId ? undefined : held.point;
  const {item, hasPin, isLoading, cityAndRegion} = usePickedItem(
    {markerId, place, point, name: held.name, isBare: held.isChosenOnMap && held.isOnItsWay},
    options,
  );
  const clear = useStableCallback(() => hold(nothing));
  const isReady = !!item?.name && !isLoading && !isLocating && !options.isTooEarly;
  const {isOnItsWay = false, isChosenOnMap = false} = held;
  const onAutoAdd = useStableCallback(options.onAutoAdd);
  useEffect(() => {
    if (!isOnItsWay || !isReady || !item) return;
    clear();
    onAutoAdd(item, isChosenOnMap);
  }, [isOnItsWay, isReady, item, isChosenOnMap, clear, onAutoAdd]);

  return {
    markerId,
    place,
    point,
    name: held.name,
    setName: useStableCallback((name: string) => setHeld((now) => ({...now, name}))),
    cityAndRegion,
    /** The pick as a stop. Undefined while the data of a site is loading. */
    item,
    /** The map already has a pin for the pick. */
    hasPin,
    /** The pick can be added now. */
    isReady,
    /** The card of the pick is open or about to open, so the sheet has to close. */
    isShown: isLocating || (!isOnItsWay && !!(markerId || point || place?.name)),
    pickPoint: useStableCallback((at: Coordinate) => hold({name: '', point: at})),
    clear,
  };
}

const noParams: BroughtParams = {};

type Setters = {
  hold: (next: Held, marker?: MarkerId) => void;
  setHeld: (change: (now: Held) => Held) => void;
};

/** Picks the place in `params` and moves the map there. Looks up a name for the user's position. */
function useBrought(params: BroughtParams, options: Options, {hold, setHeld}: Setters) {
  const map = useMapStore();
  const {reverseGeocode, isLoading} = useReverseGeocodedPlace();
  const take = useStableCallback(({data, autoAdd}: BroughtParams) => {
    const isPicked = data && !options.isOnlyLook?.(data);
    hold(isPicked ? read(data, autoAdd) : nothing, isPicked ? data.selectedMarkerId : undefined);
    if (data?.location) {
      const {lat: latitude, lon: longitude} = data.location;
      map.getState().setZoomToCoordinate({
        coordinate: {latitude, longitude},
        zoomLevel: options.toZoomLevel(data),
        animated: true,
      });
    }
  });
  useEffect(() => {
    take(params);
    const {data} = params;
    if (data?.id !== USER_LOCATION || !data.location) return undefined;
    let isLate = false;
    const {lat: latitude, lon: longitude} = data.location;
    reverseGeocode({latitude, longitude}).then(
      (found) => {
        if (!found || isLate) return;
        const {location: _, ...names} = found;
        setHeld((now) => ({...now, place: now.place && {...now.place, ...names}}));
      },
      (error) => log.warn('The current position could not be named', error),
    );
    return () => {
      isLate = true;
    };
  }, [params, take, reverseGeocode, setHeld]);
  return isLoading;
}

function read(data: JourneyPick, autoAdd = false): Held {
  const {selectedMarkerId, isChooseOnMap, location, name = data.title ?? '', type} = data;
  if (selectedMarkerId) return nothing;
  const isOnItsWay = autoAdd && !!name.trim();
  if (isChooseOnMap && location) {
    const point = {latitude: location.lat, longitude: location.lon};
    return {point, name, isChosenOnMap: true, isOnItsWay};
  }
  const place = {...data, name, type: PLACE_TYPE.includes(type) ? type : 'region'};
  return {place, name: '', isOnItsWay};
}
