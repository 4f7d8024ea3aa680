import {useEffect, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {createMap} from './createMap';
import {MapAttribution} from './MapAttribution';
import {fetchStyle} from './fetchStyle';
import {loadLibrary} from './library';
import {ReadyMapContext, type ReadyMap} from './readyMap';
import {boundsOf} from './mercator';
import {addImages, renderImages} from './renderImages';
import type {MapViewProps, PrepareMap} from './types';
import {watchPresses} from './watchPresses';

export {MapPin, MapShapes, MapTiles} from './MapParts';

export const prepareMap: PrepareMap = (style) => {
  const parts = [loadLibrary(), style.then(fetchStyle)];
  // Not reported here: `useMap` tries again, and reports failures.
  for (const part of parts) part.catch(() => {});
};

export function MapView(props: MapViewProps) {
  const {padding = NO_PADDING, disableGestures = false, label, children, ref} = props;
  const box = useRef<HTMLDivElement>(null);
  const latestProps = useRef(props);
  useEffect(() => {
    latestProps.current = props;
  });
  const readyMap = useMap(box, latestProps);
  useImperativeHandle(ref, () => {
    const offset: [number, number] = [
      (padding.left - padding.right) / 2,
      (padding.top - padding.bottom) / 2,
    ];
    return {
      moveTo: (camera, ms = 0) => readyMap?.map.easeTo({...camera, offset, duration: ms}),
      fitBounds: (bounds, {padding: own = padding, ms = 0} = {}) =>
        readyMap?.map.fitBounds(bounds, {padding: own, duration: ms}),
    };
  }, [readyMap, padding]);
  useEffect(() => {
    if (label) readyMap?.map.getCanvas().setAttribute('aria-label', label);
  }, [readyMap, label]);
  return (
    <View style={[StyleSheet.absoluteFill, {pointerEvents: disableGestures ? 'none' : 'auto'}]}>
      <div
        ref={box}
        data-testid="map"
        style={{position: 'absolute', inset: 0, overflow: 'hidden'}}
      />
      {readyMap && (
        <ReadyMapContext value={readyMap}>
          <MapAttribution padding={padding} />
          {children}
        </ReadyMapContext>
      )}
    </View>
  );
}

const NO_IMAGES = {};
const NO_PADDING = {top: 0, right: 0, bottom: 0, left: 0};

/** Creates the map. Returns it as soon as sources and layers can be added. */
function useMap(
  box: React.RefObject<HTMLDivElement | null>,
  latestProps: React.RefObject<MapViewProps>,
) {
  const [readyMap, setReadyMap] = useState<ReadyMap>();
  useEffect(() => {
    const container = box.current!;
    const getProps = () => latestProps.current;
    const {style, initial, onRegionChange, images = NO_IMAGES} = getProps();
    const {width, height} = container.getBoundingClientRect();
    // Reported before the map exists, so that the app can already request the sites to show.
    const isVisible = width > 0 && height > 0;
    if (isVisible) {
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
        isVisible || waitUntilVisible(container),
      ]);
      if (isClosed) return;
      const pictures = renderImages(images);
      const map = createMap(library, readyStyle, container, getProps);
      const created: ReadyMap = {map, library, pressHandlers: new Map()};
      const sizeObserver = resizeWithContainer(map, container);
      close = () => {
        sizeObserver.disconnect();
        map.remove();
      };
      watchPresses(created, getProps);
      const [drawn] = await Promise.all([pictures, map.once('style.load')]);
      if (isClosed) return;
      addImages(map, drawn);
      setReadyMap(created);
      getProps().onReady?.();
    };
    open().catch((error) => {
      if (!isClosed) getProps().onFail?.(error);
    });
    return () => {
      isClosed = true;
      setReadyMap(undefined);
      close?.();
    };
  }, [box, latestProps]);
  return readyMap;
}

const waitUntilVisible = (container: HTMLElement) =>
  new Promise<void>((resolve) => {
    const observer = new ResizeObserver(([{contentRect}]) => {
      if (!contentRect.height) return;
      observer.disconnect();
      resolve();
    });
    observer.observe(container);
  });

/** Hidden screens have no size. Their map keeps the size that it had. */
const resizeWithContainer = (map: ReadyMap['map'], container: HTMLElement) => {
  const observer = new ResizeObserver(([{contentRect}]) => {
    const {clientWidth, clientHeight} = map.getCanvas();
    const {width, height} = contentRect;
    const isNew = Math.abs(width - clientWidth) > 1 || Math.abs(height - clientHeight) > 1;
    if (width && height && isNew) map.resize();
  });
  observer.observe(container);
  return observer;
};
