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

/** What other screens bring back. */
export type BroughtParams = {data?: JourneyPick; autoAdd?: boolean};

type Held = {
  place?: JourneyPick;
  point?: Coordinate;
  /** Of the point, as the traveller types it. */
  name: string;
  /** Was chosen on the map of another screen. */
  isChosenOnMap?: boolean;
  /** Goes into the journey without a press. */
  isOnItsWay?: boolean;
};
const nothing: Held = {name: ''};

type Options = {
  /** The journey isn't there yet: what was picked waits for it. */
  isTooEarly?: boolean;
  /** Places without an OSM id of their own take that of their town first. */
  prefersCityOsmId?: boolean;
  /** How close the map shows what was brought. */
  toZoomLevel: (data: JourneyPick) => number;
  /** What was brought is only a place to look at. */
  isOnlyLook?: (data: JourneyPick) => boolean;
  /** Takes what needs no press; `isChosenOnMap` says that its position tells whether it is there already. */
  onAutoAdd?: (item: JourneyItem, isChosenOnMap: boolean) => void;
};

export type Pick = ReturnType<typeof usePick>;

/**
 * What the traveller is about to take into the journey: a site, a place or a point of the map. It
 * was pressed on the map or comes with the route's `params`, where each new object counts as a new pick.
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

  // A selected site lies above what was picked before.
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
    /** As it would stand in the journey; absent as long as nothing is known of a site. */
    item,
    /** The map shows it by itself. */
    hasPin,
    /** It may be added now. */
    isReady,
    /** A card shows, or is about to: the sheet gives way to it. */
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

/** Picks what the route has brought, shows it on the map, and names the traveller's own position. */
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
