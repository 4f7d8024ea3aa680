import type * as operations from '@/api/apiV1/sdk.gen';
import type {Handlers} from '../contract/handlers';
import {ratingWithPosted} from '../people/reviews';
import {landscapePath} from '../pictures/paths';
import {companyById, placeById, siteById} from './lookUp';
import {toPoi} from './poi';
import {toPicture} from './review';

/** Sites, companies, and the countries, regions and cities around them. */
export const places: Handlers<typeof operations> = {
  getApiV1PoisById: ({state, path, locale, origin}) => {
    const site = siteById(path.id);
    return [200, {...toPoi(site, locale, origin), ...ratingWithPosted(state, site)}];
  },

  getApiV1CompaniesById: ({path, origin}) => {
    const {id, cityId, regionIds, countryId, photo} = companyById(path.id);
    const coverPhoto = photo ? toPicture(photo, origin) : undefined;
    return [200, {id, cityId, regionIds: [...regionIds], countryId, coverPhoto}];
  },

  getApiV1GeolocationsById: ({path, locale, origin}) => {
    const place = placeById(path.id);
    const {id, type, level, names, parentIds, lat, lon} = place;
    const parents = parentIds.map((parentId) => ({
      id: parentId,
      type: placeById(parentId).type,
    }));
    const coverPhoto = toPicture(landscapePath(id), origin);
    const location = {lat, lon};
    return [200, {id, type, level, name: names[locale], parents, location, coverPhoto}];
  },
};
