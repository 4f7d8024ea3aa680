import type {AmenityCode, SurroundingsCode, TerrainCode} from './codes';
import type {Site} from './model';
import {pickWeighted} from './random';
import type {SiteKind, Surroundings} from './siteContext';

/** Picks a random kind that fits the place: a marina needs water, and a winery vineyards. */
export const chooseSiteKind = (
  id: number,
  {water, landscape, distance, city, country}: Surroundings,
): SiteKind => {
  const {code} = country;
  const isOutsideTown = distance > 1.2;
  const hasVineyards = landscape?.kind === 'vineyards';
  const weights: Record<SiteKind, number> = {
    town: 30,
    campsite: isOutsideTown ? 34 : 10,
    park: 9,
    farm: isOutsideTown ? 10 : 0,
    winery: hasVineyards ? 22 : 0,
    marina: water ? 22 : 0,
    inn: 4,
    gate: isOutsideTown ? 3 : 0,
    spa: 'DE AT CZ SK HU SI IT'.includes(code) && (city.population ?? 0) > 3000 ? 3 : 0,
    golf: isOutsideTown && 'DE FR GB IE NL SE DK'.includes(code) ? 1 : 0,
    // Only in countries where people may stay overnight outside of sites.
    viewpoint: isOutsideTown && 'NO SE FI IS EE LV AL ME BA'.includes(code) ? 14 : 0,
    service: 5,
    garden: isOutsideTown ? 5 : 0,
  };
  return pickWeighted(weights, id, 'setting');
};

/** Facilities have a chance from 0 to 1; those that aren't listed never occur. */
export interface SiteKindFacts {
  type: Site['type'];
  spots: readonly [low: number, high: number];
  /** Euros per night for two people in France, without taxes. */
  price: readonly [low: number, high: number];
  free: number;
  amenities: Partial<Record<AmenityCode, number>>;
  terrain: Partial<Record<TerrainCode, number>>;
  surroundings: Partial<Record<SurroundingsCode, number>>;
}

const basics = {
  water: 0.9,
  dischargeWasteWater: 0.88,
  dischargeToilet: 0.86,
  garbageContainer: 0.8,
  dogsAllowed: 0.92,
} as const;

const sanitary = {...basics, electricity: 0.97, toilet: 0.98, shower: 0.97} as const;

export const siteKinds: Record<SiteKind, SiteKindFacts> = {
  town: {
    type: 'camperplace',
    spots: [4, 40],
    price: [5, 14],
    free: 0.45,
    amenities: {
      ...basics,
      electricity: 0.55,
      toilet: 0.25,
      passerByAmenities: 0.6,
      wheelchairFriendly: 0.2,
    },
    terrain: {
      hardened: 0.95,
      illuminated: 0.8,
      onMixParking: 0.35,
      especiallyForCampers: 0.65,
      security: 0.08,
    },
    surroundings: {
      supermarket: 0.75,
      restaurant_near: 0.8,
      publicTransportNear: 0.6,
      city_near: 0.4,
      inCityCenter: 0.35,
      swimmingPool: 0.3,
      cycle: 0.5,
      hiking: 0.4,
    },
  },
  park: {
    type: 'camperplace',
    spots: [20, 120],
    price: [13, 24],
    free: 0,
    amenities: {
      ...sanitary,
      internet: 0.8,
      clothesWashDry: 0.7,
      tumbleDryer: 0.5,
      rollsService: 0.6,
      campingBehaviour: 0.8,
      passerByAmenities: 0.6,
      wheelchairFriendly: 0.5,
      bicycleRental: 0.3,
    },
    terrain: {
      motorhomePark: 1,
      especiallyForCampers: 1,
      hardened: 0.9,
      grass: 0.3,
      illuminated: 0.8,
      security: 0.5,
    },
    surroundings: {
      supermarket: 0.6,
      restaurant_near: 0.7,
      cycle: 0.8,
      hiking: 0.6,
      publicTransportNear: 0.6,
      city_near: 0.5,
      fish: 0.2,
    },
  },
  farm: {
    type: 'camperplace',
    spots: [3, 20],
    price: [8, 16],
    free: 0.12,
    amenities: {
      ...basics,
      electricity: 0.8,
      toilet: 0.55,
      shower: 0.4,
      campingBehaviour: 0.85,
      internet: 0.4,
      shopOrKiosk: 0.6,
      playground: 0.3,
      campfire: 0.25,
    },
    terrain: {atAFarm: 1, grass: 0.85, hardened: 0.25},
    surroundings: {cycle: 0.85, hiking: 0.8, supermarket: 0.15, restaurant_near: 0.3},
  },
  winery: {
    type: 'camperplace',
    spots: [3, 18],
    price: [7, 16],
    free: 0.3,
    amenities: {
      ...basics,
      electricity: 0.75,
      toilet: 0.45,
      shower: 0.3,
      campingBehaviour: 0.7,
      internet: 0.4,
      shopOrKiosk: 0.8,
    },
    terrain: {atAFarm: 1, grass: 0.5, hardened: 0.6},
    surroundings: {cycle: 0.8, hiking: 0.9, restaurant_near: 0.6, supermarket: 0.25},
  },
  marina: {
    type: 'camperplace',
    spots: [6, 50],
    price: [12, 23],
    free: 0,
    amenities: {
      ...sanitary,
      internet: 0.8,
      clothesWashDry: 0.7,
      tumbleDryer: 0.5,
      bicycleRental: 0.4,
      passerByAmenities: 0.4,
      rollsService: 0.4,
    },
    terrain: {atAMarina: 1, hardened: 0.8, grass: 0.3, illuminated: 0.7, especiallyForCampers: 0.7},
    surroundings: {
      byTheWater: 1,
      marina: 1,
      fish: 0.6,
      restaurant_near: 0.85,
      cycle: 0.8,
      supermarket: 0.5,
    },
  },
  inn: {
    type: 'camperplace',
    spots: [3, 15],
    price: [6, 14],
    free: 0.45,
    amenities: {
      ...basics,
      water: 0.7,
      dischargeWasteWater: 0.4,
      dischargeToilet: 0.35,
      electricity: 0.6,
      toilet: 0.6,
      internet: 0.6,
      rollsService: 0.4,
    },
    terrain: {atARestaurant: 1, hardened: 0.8, onMixParking: 0.5, illuminated: 0.6},
    surroundings: {restaurant_near: 1, hiking: 0.7, cycle: 0.7, supermarket: 0.25},
  },
  spa: {
    type: 'camperplace',
    spots: [12, 70],
    price: [11, 20],
    free: 0,
    amenities: {
      ...basics,
      electricity: 0.98,
      toilet: 0.7,
      shower: 0.55,
      internet: 0.6,
      wheelchairFriendly: 0.6,
      rollsService: 0.5,
    },
    terrain: {hardened: 1, illuminated: 0.9, especiallyForCampers: 1},
    surroundings: {
      welness: 1,
      swimmingPool: 1,
      restaurant_near: 0.9,
      hiking: 0.7,
      cycle: 0.7,
      publicTransportNear: 0.6,
      supermarket: 0.5,
    },
  },
  golf: {
    type: 'camperplace',
    spots: [3, 12],
    price: [12, 22],
    free: 0,
    amenities: {...basics, electricity: 0.85, toilet: 0.8, shower: 0.75, internet: 0.7},
    terrain: {atAGolfCourse: 1, hardened: 0.8, illuminated: 0.4},
    surroundings: {golf: 1, restaurant_near: 0.9, cycle: 0.7, hiking: 0.6},
  },
  gate: {
    type: 'camperplace',
    spots: [5, 25],
    price: [10, 18],
    free: 0,
    amenities: {
      ...basics,
      electricity: 0.9,
      toilet: 0.6,
      shower: 0.6,
      rollsService: 0.6,
      internet: 0.5,
    },
    terrain: {
      atTheGateOrAdjacentToACampsite: 1,
      hardened: 0.9,
      illuminated: 0.6,
      especiallyForCampers: 0.9,
    },
    surroundings: {
      restaurant_near: 0.6,
      hiking: 0.7,
      cycle: 0.8,
      supermarket: 0.4,
      swimmingPool: 0.5,
    },
  },
  viewpoint: {
    type: 'camperplace',
    spots: [2, 12],
    price: [0, 8],
    free: 0.9,
    amenities: {dogsAllowed: 0.95, garbageContainer: 0.4, toilet: 0.35, water: 0.15},
    terrain: {wildCamping: 1, hardened: 0.3, grass: 0.3},
    surroundings: {hiking: 0.95, cycle: 0.4, fish: 0.3},
  },
  campsite: {
    type: 'camping',
    spots: [25, 220],
    price: [18, 34],
    free: 0,
    amenities: {
      ...sanitary,
      clothesWashDry: 0.9,
      tumbleDryer: 0.65,
      internet: 0.9,
      playground: 0.85,
      campingBehaviour: 1,
      rollsService: 0.8,
      shopOrKiosk: 0.6,
      swimmingPool: 0.45,
      bicycleRental: 0.4,
      wheelchairFriendly: 0.6,
      campfire: 0.12,
      nudism: 0.015,
      passerByAmenities: 0.2,
    },
    terrain: {grass: 0.95, hardened: 0.4, illuminated: 0.5, security: 0.2},
    surroundings: {
      hiking: 0.85,
      cycle: 0.85,
      restaurant_near: 0.7,
      supermarket: 0.5,
      swimmingPool: 0.4,
      fish: 0.3,
    },
  },
  service: {
    type: 'serviceplace',
    spots: [1, 3],
    price: [0, 5],
    free: 0.5,
    amenities: {
      water: 1,
      dischargeWasteWater: 1,
      dischargeToilet: 0.97,
      garbageContainer: 0.5,
      passerByAmenities: 1,
      electricity: 0.08,
    },
    terrain: {hardened: 1, illuminated: 0.6},
    surroundings: {supermarket: 0.5, restaurant_near: 0.3},
  },
  garden: {
    type: 'microcamping',
    spots: [1, 4],
    price: [14, 28],
    free: 0,
    amenities: {
      water: 0.95,
      toilet: 0.9,
      shower: 0.7,
      electricity: 0.75,
      campfire: 0.7,
      campingBehaviour: 1,
      dogsAllowed: 0.7,
      internet: 0.5,
      garbageContainer: 0.5,
    },
    terrain: {grass: 1},
    surroundings: {hiking: 0.85, cycle: 0.9, supermarket: 0.2},
  },
};
