import {decode} from '@googlemaps/polyline-codec';
import type {Coordinate} from './mapState';

export const decodePolyline = (text: string): Coordinate[] =>
  decode(text).map(([latitude, longitude]) => ({latitude, longitude}));
