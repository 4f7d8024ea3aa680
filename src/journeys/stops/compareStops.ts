import type {
  DestinationResponse,
  RouteOptions,
  UpdateSingleDestinationRequest,
} from '@/api/apiV2/types.gen';
import {toGeoLocation, toDestinationPlace} from '../edit/destinationRequests';
import type {JourneyItem} from '../data/journeyItem';
import {normalizeRouteOptions} from '../data/normalizeRouteOptions';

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
      geoLocation: toGeoLocation(item) ?? null,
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
  const savedById = new Map(
    destinations.flatMap((destination, index) =>
      destination.id ? [[destination.id, {destination, index}] as const] : [],
    ),
  );
  const keptIds = new Set(items.map(({destinationId}) => destinationId));
  return {
    newItems: items.filter(({destinationId}) => !destinationId),
    removedDestinationIds: [...savedById.keys()].filter((id) => !keptIds.has(id)),
    changedDestinations: items.flatMap((item, index): ChangedDestination[] => {
      const {destinationId = '', nights} = item;
      const found = savedById.get(destinationId);
      if (!found) return [];
      const order = index + 1;
      const metadataChanged = hasDestinationMetadataChanges(item, found.destination);
      const isSame =
        !metadataChanged &&
        getDestinationOrder(found.destination, found.index) === order &&
        getDestinationNights(found.destination) === nights;
      if (isSame) return [];
      const metadata = metadataChanged && toDestinationPlace(item);
      return [{destinationId, order, nights, metadataChanged, ...metadata}];
    }),
  };
}

const getDestinationOrder = ({order}: DestinationResponse, index: number) => order ?? index + 1;

const getDestinationNights = ({nights}: DestinationResponse) => nights ?? 1;

const hasDestinationMetadataChanges = (
  item: JourneyItem,
  {title, sitecode, osmId, geoLocation}: DestinationResponse,
) =>
  item.name !== (title ?? '') ||
  item.sitecode !== (sitecode ?? undefined) ||
  item.osmId !== (osmId ?? undefined) ||
  item.latitude !== geoLocation?.lat ||
  item.longitude !== geoLocation?.lon;
