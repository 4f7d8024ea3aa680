import type {
  DestinationResponse,
  RouteOptions,
  UpdateSingleDestinationRequest,
} from '@/api/apiV2/types.gen';
import {positionOf, toDestinationPlace} from '../data/destinationRequests';
import type {JourneyItem} from '../data/journeyItem';
import {normalizeRouteOptions} from '../picking/routeOptions';

type Items = readonly JourneyItem[];

/** If two states give the same text, there is nothing to save. */
export const serializeJourneyDraft = (items: Items, routeOptions?: RouteOptions | null) =>
  JSON.stringify({
    destinations: items.map((item, index) => ({
      destinationId: item.destinationId ?? null,
      title: item.name,
      order: index + 1,
      nights: item.nights,
      sitecode: item.sitecode ?? null,
      osmId: item.osmId ?? null,
      geoLocation: positionOf(item) ?? null,
    })),
    routeOptions: normalizeRouteOptions(routeOptions),
  });

type ChangedDestination = UpdateSingleDestinationRequest & {
  destinationId: string;
  /** Something else than the order and the nights has changed. */
  metadataChanged: boolean;
};

/** The changes that turn the saved `destinations` into `items`. */
export function getDestinationMutations(
  items: Items,
  destinations: readonly DestinationResponse[],
) {
  const held = new Map(
    destinations.flatMap((one, index) => (one.id ? [[one.id, {one, index}] as const] : [])),
  );
  const kept = new Set(items.map(({destinationId}) => destinationId));
  return {
    newItems: items.filter(({destinationId}) => !destinationId),
    removedDestinationIds: [...held.keys()].filter((id) => !kept.has(id)),
    changedDestinations: items.flatMap((item, index): ChangedDestination[] => {
      const {destinationId = '', nights} = item;
      const found = held.get(destinationId);
      if (!found) return [];
      const order = index + 1;
      const metadataChanged = hasDestinationMetadataChanges(item, found.one);
      const isSame =
        !metadataChanged &&
        getDestinationOrder(found.one, found.index) === order &&
        getDestinationNights(found.one) === nights;
      if (isSame) return [];
      const metadata = metadataChanged && toDestinationPlace(item);
      return [{destinationId, order, nights, metadataChanged, ...metadata}];
    }),
  };
}

export const getDestinationOrder = ({order}: DestinationResponse, index: number) =>
  order ?? index + 1;

export const getDestinationNights = ({nights}: DestinationResponse) => nights ?? 1;

export const hasDestinationMetadataChanges = (
  item: JourneyItem,
  {title, sitecode, osmId, geoLocation}: DestinationResponse,
) =>
  item.name !== (title ?? '') ||
  item.sitecode !== (sitecode ?? undefined) ||
  item.osmId !== (osmId ?? undefined) ||
  item.latitude !== geoLocation?.lat ||
  item.longitude !== geoLocation?.lon;
