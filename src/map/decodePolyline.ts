import {decode} from '@googlemaps/polyline-codec';
import type {Coordinate} from './mapState';

/** The places of a line that came as text. */
export const decodePolyline = (text: string): Coordinate[] =>
  decode(text).map(([latitude, longitude]) => ({latitude, longitude}));
