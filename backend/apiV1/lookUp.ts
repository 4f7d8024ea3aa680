import {refuse} from '../contract/refuse';
import {world} from '../world/world';

/** These functions find a record by an id, and refuse the request with 404 if there is none. */
export const siteById = (id: number | string) => world.siteById(Number(id)) ?? refuseUnknownSite();

export const siteBySitecode = (sitecode: number | string) =>
  world.siteBySitecode(Number(sitecode)) ?? refuseUnknownSite();

export const companyById = (id: number) =>
  world.companyById(id) ?? refuse(404, 404, 'There is no such company');

export const placeById = (id: number) =>
  world.placeById(id) ?? refuse(404, 404, 'There is no such place');

const refuseUnknownSite = () => refuse(404, 404, 'There is no such site');
