import {useEffect, useRef, useState} from 'react';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getSearchAddressGeocode} from '@/api/search';
import type {AddressGeocodeResponse} from '@/api/search/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';

type Point = {latitude: number; longitude: number};

/** A point that was picked on the map, as a place to show and to keep. */
export type GeocodedPlace = {
  id: string;
  name: string;
  subtitle: string;
  type: 'region';
  location: {lat: number; lon: number};
};

/** Finds the address of a point. Older calls resolve with undefined; failures reject. */
export function useReverseGeocodedPlace() {
  const [isLoading, setIsLoading] = useState(false);
  const newestCall = useRef(0);
  const {formatMessage} = useIntl();

  const reverseGeocode = useStableCallback(
    async ({latitude, longitude}: Point): Promise<GeocodedPlace | undefined> => {
      if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return undefined;
      const call = ++newestCall.current;
      const isNewest = () => call === newestCall.current;
      setIsLoading(true);
      try {
        const place = await unwrapResponse(
          getSearchAddressGeocode({query: {lat: latitude, lng: longitude}}),
          'The service could not name the point',
        );
        if (!place || !isNewest()) return undefined;
        const unnamed = formatMessage('app.search.selectedlocation');
        return toPlace(place, {latitude, longitude}, unnamed);
      } finally {
        if (isNewest()) setIsLoading(false);
      }
    },
  );
  useEffect(
    () => () => {
      newestCall.current++;
    },
    [],
  );
  return {reverseGeocode, isLoading};
}

const toPlace = (
  {street, houseNumber, city, postalCode, country}: AddressGeocodeResponse,
  {latitude, longitude}: Point,
  unnamed: string,
): GeocodedPlace => {
  const address = join([street, houseNumber], ' ');
  const town = address && city ? join([postalCode, city], ' ') : postalCode;
  return {
    id: `map-pick-${Date.now()}`,
    name: address || city || unnamed,
    subtitle: join([town, country], ', '),
    type: 'region',
    location: {lat: latitude, lon: longitude},
  };
};

const join = (parts: readonly (string | undefined)[], separator: string) =>
  parts.filter(Boolean).join(separator);
