import {useEffect, useState} from 'react';
import type {MapGeoJSONFeature} from 'maplibre-gl';
import type {GlMap} from './library';
import type {LiveMap} from './liveMap';
import type {LngLat, MapShapesProps, ShapeLayer} from './types';

type Props = {live: LiveMap; layers: ShapeLayer[]; onPress: NonNullable<MapShapesProps['onPress']>};

/**
 * Only the shapes nearest to the centre get a button. With more buttons, keyboard users would have
 * to press Tab too often to get past the map.
 */
const MOST = 12;

/**
 * The map draws its shapes on a canvas, where the keyboard can't reach them. So when the map gets
 * the keyboard focus, this puts an invisible button over each shape with a `label`. Touches and
 * clicks go through these buttons to the map.
 */
export function ShapeButtons({live: {map}, layers, onPress}: Props) {
  const [shapes, setShapes] = useState<MapGeoJSONFeature[]>([]);
  useEffect(() => {
    const canvas = map.getCanvas();
    // The map may already have the keyboard focus when its shapes are added.
    let isReached = canvas.matches(':focus-visible');
    const find = () => {
      if (!isReached) return;
      const found = map
        .queryRenderedFeatures({layers: layers.map(({id}) => id)})
        .filter(({properties}) => properties.label);
      const byId = new Map(found.map((shape) => [shape.properties.id, shape]));
      const middle = map.project(map.getCenter());
      const toMiddle = (shape: MapGeoJSONFeature) => placeOf(map, shape).dist(middle);
      const nearest = [...byId.values()].sort((a, b) => toMiddle(a) - toMiddle(b));
      setShapes(nearest.slice(0, MOST));
    };
    const reach = () => {
      isReached = canvas.matches(':focus-visible');
      find();
    };
    canvas.addEventListener('focus', reach);
    map.on('idle', find);
    return () => {
      canvas.removeEventListener('focus', reach);
      map.off('idle', find);
    };
  }, [map, layers]);
  return shapes.map((shape) => {
    const {x, y} = placeOf(map, shape);
    return (
      <button
        key={shape.properties.id}
        type="button"
        aria-label={shape.properties.label}
        onClick={() => onPress(shape)}
        style={{...overPin, left: x - 22, top: y - 44}}
      />
    );
  });
}

const placeOf = (map: GlMap, {geometry}: MapGeoJSONFeature) =>
  map.project((geometry as GeoJSON.Point).coordinates as LngLat);

const overPin = {
  position: 'absolute',
  width: 44,
  height: 48,
  border: 0,
  borderRadius: 12,
  background: 'none',
  pointerEvents: 'none',
} as const;
