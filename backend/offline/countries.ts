import {refuse} from '../contract/refuse';
import {lazy} from '../memoize';
import type {Place, Site} from '../world/model';
import {world} from '../world/world';

/** What an offline package contains. */
export interface CountryContent {
  country: Place;
  /** The country itself, its regions and its cities. */
  places: readonly Place[];
  sites: readonly Site[];
}

export const allCountries = lazy(() =>
  world.places.filter(({type}) => type === 'country').map(toCountryContent),
);

export const findCountry = (code: string) =>
  allCountries().find(({country}) => country.countryCode === code) ??
  refuse(404, 404, 'There is no such country');

const toCountryContent = (country: Place): CountryContent => ({
  country,
  places: world.places.filter(({countryCode}) => countryCode === country.countryCode),
  sites: world.sites.filter(({countryId}) => countryId === country.id),
});
