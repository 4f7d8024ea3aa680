import {useState} from 'react';
import type {Poi} from '@/api/apiV1/types.gen';
import type {LocationResponse} from '@/api/apiV2/types.gen';
import {useHasIdToken} from '@/core/useAuth';
import {useIsAwaited} from '@/core/useIsAwaited';
import {usePoiById} from '@/locations/pois';
import {useFetchPoiByIdNewApi} from '@/locations/poisV2';

export type Site = {poi?: Poi; location?: LocationResponse};

/** Both records of a site. They stay available when a token refresh clears them in the store. */
export function useSite(poiId: number): Site {
  const [poi] = usePoiById(poiId);
  // After a browser reload, this screen mounts before the token is there.
  const isWaiting = useIsAwaited(!useHasIdToken());
  const [location] = useFetchPoiByIdNewApi(isWaiting ? undefined : poiId);
  const [site, setSite] = useState<Site>({poi, location});
  const isNews = (poi && poi !== site.poi) || (location && location !== site.location);
  if (isNews) setSite({poi: poi ?? site.poi, location: location ?? site.location});
  return site;
}

/** A string, as routes need it. API v1 has a number. */
export const sitecodeOf = ({poi, location}: Site) =>
  location?.siteCode || (poi?.sitecode ? String(poi.sitecode) : undefined);
