import type {Coordinate} from '@/map/mapState';
import type {JourneyItem} from '../data/journeyItem';

type Placeable = JourneyItem & Coordinate;

/** Only these are drawn, numbered and part of the way. */
export const isPlaceable = (item: JourneyItem): item is Placeable =>
  Number.isFinite(item.latitude) && Number.isFinite(item.longitude);

/** To the metre. */
const write = ({latitude, longitude}: Coordinate, separator: string) =>
  [latitude, longitude].map((degrees) => degrees.toFixed(5)).join(separator);

/** Points with the same key are the same stop. */
export const getCoordinateKey = (at: Coordinate) => write(at, ',');

/** A point of the map as travellers read it. */
export const getCoordinateText = (at: Coordinate) => write(at, ', ');
