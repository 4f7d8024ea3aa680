import {useEffect, useState} from 'react';
import type {MapGeoJSONFeature} from 'maplibre-gl';
import type {GlMap} from './library';
import type {ReadyMap} from './readyMap';
import type {LngLat, MapShapesProps, ShapeLayer} from './types';

type Props = {
  readyMap: ReadyMap;
  layers: ShapeLayer[];
  onPress: NonNullable<MapShapesProps['onPress']>;
};

/**
 * Only the shapes nearest to the centre get a button. With more buttons, keyboard users would have
 * to press Tab too often to get past the map.
 */
const MAX_BUTTONS = 12;

/**
 * The map draws its shapes on a canvas, where the keyboard can't reach them. So when the map gets
 * the keyboard focus, this puts an invisible button over each shape with a `label`. Touches and
 * clicks go through these buttons to the map.
 */
export function ShapeButtons({readyMap: {map}, layers, onPress}: Props) {
  const [shapes, setShapes] = useState<MapGeoJSONFeature[]>([]);
  useEffect(() => {
    const canvas = map.getCanvas();
    // The map may already have the keyboard focus when its shapes are added.
    let hasKeyboardFocus = canvas.matches(':focus-visible');
    const updateShapes = () => {
      if (!hasKeyboardFocus) return;
      const found = map
        .queryRenderedFeatures({layers: layers.map(({id}) => id)})
        .filter(({properties}) => properties.label);
      const byId = new Map(found.map((shape) => [shape.properties.id, shape]));
      const middle = map.project(map.getCenter());
      const toMiddle = (shape: MapGeoJSONFeature) => getScreenPosition(map, shape).dist(middle);
      const nearest = [...byId.values()].sort((a, b) => toMiddle(a) - toMiddle(b));
      setShapes(nearest.slice(0, MAX_BUTTONS));
    };
    const onFocus = () => {
      hasKeyboardFocus = canvas.matches(':focus-visible');
      updateShapes();
    };
    canvas.addEventListener('focus', onFocus);
    map.on('idle', updateShapes);
    return () => {
      canvas.removeEventListener('focus', onFocus);
      map.off('idle', updateShapes);
    };
  }, [map, layers]);
  return shapes.map((shape) => {
    const {x, y} = getScreenPosition(map, shape);
    return (
      <button
        key={shape.properties.id}
        type="button"
        aria-label={shape.properties.label}
        onClick={() => onPress(shape)}
        style={{...buttonStyle, left: x - 22, top: y - 44}}
      />
    );
  });
}

const getScreenPosition = (map: GlMap, {geometry}: MapGeoJSONFeature) =>
  map.project((geometry as GeoJSON.Point).coordinates as LngLat);

const buttonStyle = {
  position: 'absolute',
  width: 44,
  height: 48,
  border: 0,
  borderRadius: 12,
  background: 'none',
  pointerEvents: 'none',
} as const;
