import {useState} from 'react';
import type {Poi} from '@/api/apiV1/types.gen';
import type {LocationResponse} from '@/api/apiV2/types.gen';
import {useHasIdToken} from '@/core/useAuth';
import {useIsAwaited} from '@/core/useIsAwaited';
import {usePoiById} from '@/locations/pois';
import {useFetchPoiByIdNewApi} from '@/locations/poisV2';

export type Site = {poi?: Poi; location?: LocationResponse};

/** Both records of a site. They stay when a new token lets the store forget them. */
export function useSite(poiId: number): Site {
  const [poi] = usePoiById(poiId);
  // After a reload the token comes later than this screen.
  const isWaiting = useIsAwaited(!useHasIdToken());
  const [location] = useFetchPoiByIdNewApi(isWaiting ? undefined : poiId);
  const [site, setSite] = useState<Site>({poi, location});
  const isNews = (poi && poi !== site.poi) || (location && location !== site.location);
  if (isNews) setSite({poi: poi ?? site.poi, location: location ?? site.location});
  return site;
}

/** As routes have it: in one of the records it is a number. */
export const sitecodeOf = ({poi, location}: Site) =>
  location?.siteCode || (poi?.sitecode ? String(poi.sitecode) : undefined);
