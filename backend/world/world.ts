import {buildCompanies} from './companies';
import {describeSite} from './describeSite';
import {createHost} from './hosts';
import type {Site, World} from './model';
import {inventPhotos} from './photos';
import {buildPlaces} from './places';
import {listRentalUnits} from './rentalUnits';
import {writeReviews} from './reviews';
import {buildSites} from './sites';
import {day} from './siteContext';
import {siteIdOfHost} from './bookingDetails';

/** Returns the same world all day. Its dates are relative to today, so that they look recent. */
export const buildWorld = (today = new Date()): World => {
  const now = Math.floor(today.getTime() / day) * day;
  const places = buildPlaces();
  const siteContexts = buildSites(places, now);
  const companies = buildCompanies(places);
  const byId = new Map(siteContexts.map((context) => [context.site.id, context]));
  const bySitecode = new Map(siteContexts.map(({site}) => [site.sitecode, site]));
  const companyById = new Map(companies.map((company) => [company.id, company]));
  const contextOf = ({id}: Site) => byId.get(id)!;
  return {
    sites: siteContexts.map(({site}) => site),
    siteById: (id) => byId.get(id)?.site,
    siteBySitecode: (sitecode) => bySitecode.get(sitecode),
    places: places.all,
    placeById: (id) => places.byId.get(id),
    cityNamed: (name) => places.cityNamed(name),
    companies,
    companyById: (id) => companyById.get(id),
    hostById: (id) => {
      const context = byId.get(siteIdOfHost(id));
      return context?.site.hostId === id ? createHost(context) : undefined;
    },
    describe: (site) => describeSite(contextOf(site)),
    reviewsOf: (site) => writeReviews(contextOf(site), now),
    photosOf: (site) => inventPhotos(contextOf(site), now),
    rentalUnitsOf: (site) => listRentalUnits(contextOf(site)),
  };
};

let built: World | undefined;
const getWorld = () => (built ??= buildWorld());

/** Built at first use, because that takes seconds. */
export const world: World = {
  get sites() {
    return getWorld().sites;
  },
  get places() {
    return getWorld().places;
  },
  get companies() {
    return getWorld().companies;
  },
  siteById: (id) => getWorld().siteById(id),
  siteBySitecode: (sitecode) => getWorld().siteBySitecode(sitecode),
  placeById: (id) => getWorld().placeById(id),
  cityNamed: (name) => getWorld().cityNamed(name),
  companyById: (id) => getWorld().companyById(id),
  hostById: (id) => getWorld().hostById(id),
  describe: (site) => getWorld().describe(site),
  reviewsOf: (site) => getWorld().reviewsOf(site),
  photosOf: (site) => getWorld().photosOf(site),
  rentalUnitsOf: (site) => getWorld().rentalUnitsOf(site),
};
