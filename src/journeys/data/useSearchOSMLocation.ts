import {useMemo} from 'react';
import useSWR from 'swr';
import {useIntl} from '@/i18n/IntlProvider';
import {fetchPlaceNames, isGeoPreviewData} from './placeNames';

type Place = {
  osmId?: string | number;
  lat?: number;
  lon?: number;
  /** By default, only places with an OSM id are looked up. */
  enabled?: boolean;
};

/** The name of the place at a point, in the current language and in all others. */
export function useSearchOSMLocation({osmId, lat, lon, enabled = !!osmId}: Place) {
  const {locale} = useIntl();
  const {data, isLoading, error} = useSWR(
    enabled && lat !== undefined && lon !== undefined
      ? (['osm-location', lat, lon, locale] as const)
      : null,
    ([, ...point]) => fetchPlaceNames(...point),
  );
  return {
    ...useMemo(() => describe(data), [data]),
    isLoading,
    error: error as Error | undefined,
  };
}

const describe = (response: Parameters<typeof isGeoPreviewData>[0]) => {
  if (!isGeoPreviewData(response)) return {};
  const {city, region, country, translations} = response;
  return {
    location: {cityAndRegion: [city, region, country].filter(Boolean).join(', '), translations},
    cityOsmId: translations.find(({type}) => type === 'city')?.osmId,
  };
};
