import type {Coordinate} from '@/map/mapState';
import type {JourneyItem} from '../data/journeyItem';

type ItemWithPosition = JourneyItem & Coordinate;

/** Only items with a position have a pin and a number, and are part of the route. */
export const hasPosition = (item: JourneyItem): item is ItemWithPosition =>
  Number.isFinite(item.latitude) && Number.isFinite(item.longitude);

/** Five decimals are accurate to about a metre. */
const formatCoordinate = ({latitude, longitude}: Coordinate, separator: string) =>
  [latitude, longitude].map((degrees) => degrees.toFixed(5)).join(separator);

/** Points with the same key are the same stop. */
export const getCoordinateKey = (coordinate: Coordinate) => formatCoordinate(coordinate, ',');

/** The coordinates as the user sees them. */
export const getCoordinateText = (coordinate: Coordinate) => formatCoordinate(coordinate, ', ');
