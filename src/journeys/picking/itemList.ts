import {isDuplicateJourneyItem, type JourneyItem} from '../data/journeyItem';
import {getCoordinateKey, hasPosition} from '../map/coordinates';

/** Two towns of a country may have the same name. Their OpenStreetMap ids are different. */
export const hasSameStop = (items: readonly JourneyItem[], {name, location, osmId}: JourneyItem) =>
  isDuplicateJourneyItem(
    items.filter((item) => !osmId || !item.osmId || item.osmId === osmId),
    name,
    location,
  );

export const hasSamePoint = (items: readonly JourneyItem[], item: JourneyItem) =>
  hasPosition(item) &&
  items.some((other) => hasPosition(other) && getCoordinateKey(other) === getCoordinateKey(item));

/** Makes the id unique: places without an id of their own have that of their town. */
export const appendItem = (items: readonly JourneyItem[], item: JourneyItem) => [
  ...items,
  {...item, id: toUniqueId(items, item.id)},
];

const toUniqueId = (items: readonly JourneyItem[], id: string): string =>
  items.some((item) => item.id === id) ? toUniqueId(items, `${id}+`) : id;

export const changeNights = (items: readonly JourneyItem[], id: string, by: 1 | -1) =>
  items.map((item) => (item.id === id ? {...item, nights: Math.max(0, item.nights + by)} : item));

export const removeItem = (items: readonly JourneyItem[], id: string) =>
  items.filter((item) => item.id !== id);
