import {useMemo, useState} from 'react';
import {MapShapes} from '@/platform/map';
import type {ShapeLayer} from '@/platform/map/types';
import {colors} from '@/ui/theme/palette';
import {LOWEST_LABEL_LAYER, type Coordinate} from './mapState';

type Props = {
  polylines?: readonly Coordinate[];
  /** Later changes have no effect. */
  strokeColor?: string;
};

/** Draws a route as a line, inside a `MapContainer`. */
export const WaypointsView = ({polylines, ...lineStyle}: Props) =>
  polylines?.length ? <Line points={polylines} {...lineStyle} /> : null;

type LineProps = Pick<Props, 'strokeColor'> & {points: readonly Coordinate[]};

function Line({points, strokeColor = colors.pineGreen1}: LineProps) {
  const [layers] = useState(() => [createLayer(strokeColor)]);
  const data = useMemo(() => toLine(points), [points]);
  return <MapShapes id="way" data={data} layers={layers} below={LOWEST_LABEL_LAYER} />;
}

const createLayer = (color: string): ShapeLayer => ({
  id: 'way',
  type: 'line',
  layout: {'line-cap': 'round', 'line-join': 'round'},
  paint: {'line-color': color, 'line-width': 3},
});

const toLine = (points: readonly Coordinate[]): GeoJSON.LineString => ({
  type: 'LineString',
  coordinates: points.map(({latitude, longitude}) => [longitude, latitude]),
});
