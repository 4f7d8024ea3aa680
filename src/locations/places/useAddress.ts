import {useMemo} from 'react';
import type {Geolocation, Poi} from '@/api/apiV1/types.gen';

/**
 * @unused so far: screens use `formatAddress`. A site's address with the names of its town and
 * country. What isn't known is empty.
 */
export const useAddress = (
  poi: Pick<Poi, 'address'> | undefined,
  city?: Pick<Geolocation, 'name'>,
  country?: Pick<Geolocation, 'name'>,
) =>
  useMemo(
    () => ({
      street: '',
      zipCode: '',
      houseNumber: '',
      ...poi?.address,
      cityName: city?.name ?? '',
      countryName: country?.name ?? '',
    }),
    [poi, city, country],
  );
