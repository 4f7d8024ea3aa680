import {useState} from 'react';
import type {Poi} from '@/api/apiV1/types.gen';
import type {LocationResponse} from '@/api/apiV2/types.gen';
import {useIsTokenLoading} from '@/core/useIsTokenLoading';
import {usePoiById} from '@/locations/records/pois';
import {useFetchPoiByIdNewApi} from '@/locations/records/poisV2';

export type Site = {poi?: Poi; location?: LocationResponse};

/** Both records of a site. They stay available when a token refresh clears them in the store. */
export function useSite(poiId: number): Site {
  const [poi] = usePoiById(poiId);
  const isWaiting = useIsTokenLoading();
  const [location] = useFetchPoiByIdNewApi(isWaiting ? undefined : poiId);
  const [site, setSite] = useState<Site>({poi, location});
  const hasChanged = (poi && poi !== site.poi) || (location && location !== site.location);
  if (hasChanged) setSite({poi: poi ?? site.poi, location: location ?? site.location});
  return site;
}

/** A string, as routes need it. API v1 has a number. */
export const getSitecode = ({poi, location}: Site) =>
  location?.siteCode || (poi?.sitecode ? String(poi.sitecode) : undefined);
