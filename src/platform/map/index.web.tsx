import {useEffect, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {createMap} from './createMap';
import {Credit} from './Credit';
import {fetchStyle} from './fetchStyle';
import {loadLibrary} from './library';
import {LiveMapContext, type LiveMap} from './liveMap';
import {boundsOf} from './mercator';
import {addImages, readImages} from './readImages';
import type {MapViewProps, PrepareMap} from './types';
import {watchPresses} from './watchPresses';

export {MapPin, MapShapes, MapTiles} from './MapParts';

export const prepareMap: PrepareMap = (style) => {
  const parts = [loadLibrary(), style.then(fetchStyle)];
  // Not reported here: `useMap` tries again, and reports failures.
  for (const part of parts) part.catch(() => {});
};

export function MapView(props: MapViewProps) {
  const {padding = NO_PADDING, still = false, label, children, ref} = props;
  const box = useRef<HTMLDivElement>(null);
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });
  const live = useMap(box, newest);
  useImperativeHandle(ref, () => {
    const offset: [number, number] = [
      (padding.left - padding.right) / 2,
      (padding.top - padding.bottom) / 2,
    ];
    return {
      moveTo: (camera, ms = 0) => live?.map.easeTo({...camera, offset, duration: ms}),
      fitBounds: (bounds, {padding: own = padding, ms = 0} = {}) =>
        live?.map.fitBounds(bounds, {padding: own, duration: ms}),
    };
  }, [live, padding]);
  useEffect(() => {
    if (label) live?.map.getCanvas().setAttribute('aria-label', label);
  }, [live, label]);
  return (
    <View style={[StyleSheet.absoluteFill, {pointerEvents: still ? 'none' : 'auto'}]}>
      <div
        ref={box}
        data-testid="map"
        style={{position: 'absolute', inset: 0, overflow: 'hidden'}}
      />
      {live && (
        <LiveMapContext value={live}>
          <Credit padding={padding} />
          {children}
        </LiveMapContext>
      )}
    </View>
  );
}

const NO_IMAGES = {};
const NO_PADDING = {top: 0, right: 0, bottom: 0, left: 0};

/** Creates the map. Returns it as soon as sources and layers can be added. */
function useMap(
  box: React.RefObject<HTMLDivElement | null>,
  newest: React.RefObject<MapViewProps>,
) {
  const [live, setLive] = useState<LiveMap>();
  useEffect(() => {
    const container = box.current!;
    const read = () => newest.current;
    const {style, initial, onRegionChange, images = NO_IMAGES} = read();
    const {width, height} = container.getBoundingClientRect();
    // Reported before the map exists, so that the app can already request the sites to show.
    const isSeen = width > 0 && height > 0;
    if (isSeen) {
      onRegionChange?.({...initial, bounds: boundsOf(initial, {width, height})});
    }
    let close: (() => void) | undefined;
    let isClosed = false;
    const open = async () => {
      const [library, readyStyle] = await Promise.all([
        loadLibrary(),
        fetchStyle(style),
        // A map made on a hidden screen, as after a change of the language, has the wrong size, so
        // `fitBounds` would choose the wrong zoom.
        isSeen || untilSeen(container),
      ]);
      if (isClosed) return;
      const pictures = readImages(images);
      const map = createMap(library, readyStyle, container, read);
      const created: LiveMap = {map, library, presses: new Map()};
      const sizes = followSize(map, container);
      close = () => {
        sizes.disconnect();
        map.remove();
      };
      watchPresses(created, read);
      const [drawn] = await Promise.all([pictures, map.once('style.load')]);
      if (isClosed) return;
      addImages(map, drawn);
      setLive(created);
      read().onReady?.();
    };
    open().catch((error) => {
      if (!isClosed) read().onFail?.(error);
    });
    return () => {
      isClosed = true;
      setLive(undefined);
      close?.();
    };
  }, [box, newest]);
  return live;
}

const untilSeen = (container: HTMLElement) =>
  new Promise<void>((resolve) => {
    const observer = new ResizeObserver(([{contentRect}]) => {
      if (!contentRect.height) return;
      observer.disconnect();
      resolve();
    });
    observer.observe(container);
  });

/** Hidden screens have no size. Their map keeps the size that it had. */
const followSize = (map: LiveMap['map'], container: HTMLElement) => {
  const observer = new ResizeObserver(([{contentRect}]) => {
    const {clientWidth, clientHeight} = map.getCanvas();
    const {width, height} = contentRect;
    const isNew = Math.abs(width - clientWidth) > 1 || Math.abs(height - clientHeight) > 1;
    if (width && height && isNew) map.resize();
  });
  observer.observe(container);
  return observer;
};
