import type {DestinationResponse, JourneyResponse} from '@/api/apiV2/types.gen';
import type {JourneyDestination, JourneyHit} from '@/api/journeysSearch/types.gen';

/** Updates a hit in a list. Fields that are missing in `journey` keep their value. */
export function updateJourneyHit(hit: JourneyHit, journey: JourneyResponse): JourneyHit {
  const {destinations, tags, coverPhotoUrl, routePhotoUrl, stats} = journey;
  return {
    ...hit,
    id: journey.id || hit.id,
    name: journey.name || hit.name,
    permalink: journey.permalink || hit.permalink,
    isPublic: journey.isPublic ?? hit.isPublic,
    isFeatured: journey.isFeatured ?? hit.isFeatured,
    // Null means that the photo was removed.
    coverPhotoUrl: coverPhotoUrl === undefined ? hit.coverPhotoUrl : (coverPhotoUrl ?? undefined),
    routePhotoUrl: routePhotoUrl === undefined ? hit.routePhotoUrl : (routePhotoUrl ?? undefined),
    totalNights: journey.totalNights ?? hit.totalNights,
    totalDistanceKm: journey.totalDistanceKm ?? hit.totalDistanceKm,
    totalDurationMinutes: journey.totalDurationMinutes ?? hit.totalDurationMinutes,
    countries: journey.countries ?? hit.countries,
    numberOfDestinations: destinations?.length ?? hit.numberOfDestinations,
    destinations: destinations?.map(toStop) ?? hit.destinations,
    tags:
      tags?.map(({id = '', identifier = ''}) => ({
        id,
        identifier,
        names: hit.tags.find((known) => known.id === id)?.names ?? {},
      })) ?? hit.tags,
    createdAt: journey.createdAt || hit.createdAt,
    modifiedAt: journey.modifiedAt || hit.modifiedAt,
    reactions: {...(stats?.reactions ?? hit.reactions)},
    stats: {
      ...hit.stats,
      ...stats?.reactions,
      totalFavorites: stats?.totalFavorites ?? hit.stats.totalFavorites,
    },
  };
}

const toStop = (destination: DestinationResponse, index: number): JourneyDestination => ({
  id: destination.id ?? '',
  locationId: destination.sitecode ?? destination.osmId ?? '',
  locationName: destination.title ?? undefined,
  locationCity: destination.city ?? undefined,
  locationCountry: destination.country ?? undefined,
  order: destination.order ?? index + 1,
  nights: destination.nights ?? 1,
});
