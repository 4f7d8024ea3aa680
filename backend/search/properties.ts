import {amenities, discounts, surroundings, terrains, type FacilityNames} from '../world/codes';
import type {Site} from '../world/model';

/** What a site has, in the words of the filters: "amenity.water", "terrain.grass". */
export const propertiesOf = (site: Site): ReadonlySet<string> => {
  const known = properties.get(site);
  if (known) return known;
  const names = new Set([
    ...site.amenities.map(({type}) => filterNames.amenities.get(type)!),
    ...site.terrain.map((code) => filterNames.terrains.get(code)!),
    ...site.surroundings.map((code) => filterNames.surroundings.get(code)!),
    ...site.discounts.map((code) => filterNames.discounts.get(code)!),
  ]);
  properties.set(site, names);
  return names;
};

const properties = new WeakMap<Site, ReadonlySet<string>>();

const byCode = (facilities: readonly FacilityNames[]) =>
  new Map(facilities.map(({v2, filter}) => [v2, filter]));

const filterNames = {
  amenities: byCode(amenities),
  terrains: byCode(terrains),
  surroundings: byCode(surroundings),
  discounts: byCode(discounts),
};
