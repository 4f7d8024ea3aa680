import {buildCompanies} from './companies';
import {describeSpot} from './describe';
import {introduceHost} from './hosts';
import type {Site, World} from './model';
import {collectPhotos} from './photos';
import {buildPlaces} from './places';
import {listRentalUnits} from './rentalUnits';
import {writeReviews} from './reviews';
import {buildSites} from './sites';
import {day} from './spot';
import {siteIdOfHost} from './trade';

/** Returns the same world all day. Its dates are relative to today, so that they look recent. */
export const buildWorld = (today = new Date()): World => {
  const now = Math.floor(today.getTime() / day) * day;
  const places = buildPlaces();
  const spots = buildSites(places, now);
  const companies = buildCompanies(places);
  const byId = new Map(spots.map((spot) => [spot.site.id, spot]));
  const bySitecode = new Map(spots.map(({site}) => [site.sitecode, site]));
  const companyById = new Map(companies.map((company) => [company.id, company]));
  const spotOf = ({id}: Site) => byId.get(id)!;
  return {
    sites: spots.map(({site}) => site),
    siteById: (id) => byId.get(id)?.site,
    siteBySitecode: (sitecode) => bySitecode.get(sitecode),
    places: places.all,
    placeById: (id) => places.byId.get(id),
    cityNamed: (name) => places.cityNamed(name),
    companies,
    companyById: (id) => companyById.get(id),
    hostById: (id) => {
      const spot = byId.get(siteIdOfHost(id));
      return spot?.site.hostId === id ? introduceHost(spot) : undefined;
    },
    describe: (site) => describeSpot(spotOf(site)),
    reviewsOf: (site) => writeReviews(spotOf(site), now),
    photosOf: (site) => collectPhotos(spotOf(site), now),
    rentalUnitsOf: (site) => listRentalUnits(spotOf(site)),
  };
};

let built: World | undefined;
const builtOnce = () => (built ??= buildWorld());

/** Built at first use, because that takes seconds. */
export const world: World = {
  get sites() {
    return builtOnce().sites;
  },
  get places() {
    return builtOnce().places;
  },
  get companies() {
    return builtOnce().companies;
  },
  siteById: (id) => builtOnce().siteById(id),
  siteBySitecode: (sitecode) => builtOnce().siteBySitecode(sitecode),
  placeById: (id) => builtOnce().placeById(id),
  cityNamed: (name) => builtOnce().cityNamed(name),
  companyById: (id) => builtOnce().companyById(id),
  hostById: (id) => builtOnce().hostById(id),
  describe: (site) => builtOnce().describe(site),
  reviewsOf: (site) => builtOnce().reviewsOf(site),
  photosOf: (site) => builtOnce().photosOf(site),
  rentalUnitsOf: (site) => builtOnce().rentalUnitsOf(site),
};
