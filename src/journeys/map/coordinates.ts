import type {Coordinate} from '@/map/mapState';
import type {JourneyItem} from '../data/journeyItem';

type Placeable = JourneyItem & Coordinate;

/** Only items with a position have a pin and a number, and are part of the route. */
export const isPlaceable = (item: JourneyItem): item is Placeable =>
  Number.isFinite(item.latitude) && Number.isFinite(item.longitude);

/** Five decimals are accurate to about a metre. */
const write = ({latitude, longitude}: Coordinate, separator: string) =>
  [latitude, longitude].map((degrees) => degrees.toFixed(5)).join(separator);

/** Points with the same key are the same stop. */
export const getCoordinateKey = (at: Coordinate) => write(at, ',');

/** The coordinates as the user sees them. */
export const getCoordinateText = (at: Coordinate) => write(at, ', ');
