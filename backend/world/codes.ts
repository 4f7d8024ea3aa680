/** The names of a facility in API v2 (and in `world`), in API v1 and in the search filters. */
export interface FacilityNames {
  v2: string;
  /** Missing if API v1 doesn't know the facility. */
  v1?: string;
  /** As in `filters.properties`; the search query sends the part after the dot. */
  filter: string;
}

export const amenities = [
  {v2: 'dischargeWasteWater', v1: 'discharge-wastewater', filter: 'amenity.dischargeWasteWater'},
  {v2: 'dischargeToilet', v1: 'discharge-toilet', filter: 'amenity.dischargeToilet'},
  {v2: 'water', v1: 'water', filter: 'amenity.water'},
  {v2: 'electricity', v1: 'electricity', filter: 'amenity.electricity'},
  {v2: 'toilet', v1: 'toilet', filter: 'amenity.toilet'},
  {v2: 'shower', v1: 'shower', filter: 'amenity.shower'},
  {v2: 'clothesWashDry', v1: 'clothes-wash-dry', filter: 'amenity.clothesWashDry'},
  {v2: 'tumbleDryer', v1: 'tumble-dryer', filter: 'amenity.tumbleDryer'},
  {v2: 'internet', v1: 'internet', filter: 'amenity.internet'},
  {v2: 'passerByAmenities', v1: 'passer-by-amenities', filter: 'amenity.passerByAmenities'},
  {v2: 'playground', v1: 'playground', filter: 'amenity.playground'},
  {v2: 'garbageContainer', v1: 'garbage-container', filter: 'amenity.garbageContainer'},
  {v2: 'dogsAllowed', v1: 'dogs-allowed', filter: 'amenity.dogsAllowed'},
  // API v1 says the opposite: it marks sites where awnings and chairs aren't allowed outside.
  {v2: 'campingBehaviour', filter: 'amenity.campingBehaviour'},
  {v2: 'nudism', v1: 'nudity-allowed', filter: 'amenity.nudism'},
  {v2: 'wheelchairFriendly', v1: 'wheelchair-friendly', filter: 'amenity.wheelchairFriendly'},
  {v2: 'rollsService', v1: 'rolls-service', filter: 'amenity.rollsService'},
  {v2: 'swimmingPool', v1: 'swimming-pool', filter: 'amenity.swimmingPool'},
  {v2: 'bicycleRental', v1: 'bicycle-rental', filter: 'amenity.bicycleRental'},
  {v2: 'campfire', v1: 'campfire', filter: 'amenity.campfire'},
  {v2: 'shopOrKiosk', v1: 'shop-or-kiosk', filter: 'amenity.shopOrKiosk'},
] as const satisfies readonly FacilityNames[];

/** API v1 lists this for sites without the amenity `campingBehaviour`. */
export const campingBehaviourNotAllowed = 'camping-behaviour-not-allowed';

export const terrains = [
  {v2: 'especiallyForCampers', v1: 'especiallyForCampers', filter: 'terrain.especiallyForCampers'},
  {v2: 'illuminated', v1: 'illuminated', filter: 'terrain.illuminated'},
  {v2: 'hardened', v1: 'hardened', filter: 'terrain.hardened'},
  {v2: 'grass', v1: 'grass', filter: 'terrain.grass'},
  {v2: 'security', v1: 'security', filter: 'terrain.security'},
  {v2: 'onMixParking', v1: 'onMixParking', filter: 'terrain.onMixParking'},
  {v2: 'atARestaurant', v1: 'atARestaurant', filter: 'terrain.atARestaurant'},
  {v2: 'atAMarina', v1: 'atAMarina', filter: 'terrain.atAMarina'},
  {v2: 'atAFarm', v1: 'atAFarm', filter: 'terrain.atAFarm'},
  {v2: 'atAGolfCourse', v1: 'atAGolfCourse', filter: 'terrain.atAGolfCourse'},
  {v2: 'motorhomePark', v1: 'motorhomePark', filter: 'terrain.motorhomePark'},
  {
    v2: 'atTheGateOrAdjacentToACampsite',
    v1: 'atTheGateOrAdjacentToACampsite',
    filter: 'terrain.atTheGateOrAdjacentToACampsite',
  },
  {v2: 'wildCamping', v1: 'wildCamping', filter: 'terrain.wildCamping'},
] as const satisfies readonly FacilityNames[];

export const surroundings = [
  {v2: 'swimmingPool', v1: 'swimmingPoolNear', filter: 'surroundings.swimmingPool'},
  {v2: 'fish', v1: 'fishingNear', filter: 'surroundings.fish'},
  {v2: 'golf', filter: 'surroundings.golf'},
  {v2: 'hiking', v1: 'hikingNear', filter: 'surroundings.hiking'},
  {v2: 'cycle', v1: 'cyclingNear', filter: 'surroundings.cycle'},
  {v2: 'ski', v1: 'skiingNear', filter: 'surroundings.ski'},
  {v2: 'city_near', v1: 'cityNear', filter: 'surroundings.city_near'},
  {v2: 'supermarket', v1: 'supermarketNear', filter: 'surroundings.supermarket'},
  {v2: 'marina', v1: 'marinaNear', filter: 'surroundings.marina'},
  {v2: 'restaurant_near', v1: 'restaurantNear', filter: 'surroundings.restaurant_near'},
  {v2: 'inAForestedArea', v1: 'inAForestedArea', filter: 'surroundings.inAForestedArea'},
  {v2: 'byTheWater', v1: 'byTheWater', filter: 'surroundings.byTheWater'},
  {v2: 'inCityCenter', v1: 'inCityCenter', filter: 'surroundings.inCityCenter'},
  {v2: 'inTheMountains', v1: 'inTheMountains', filter: 'surroundings.inTheMountains'},
  {
    v2: 'publicTransportNear',
    v1: 'publicTransportNear',
    filter: 'surroundings.publicTransportNear',
  },
  {v2: 'welness', v1: 'wellnessNear', filter: 'surroundings.welness'},
  {v2: 'beach', filter: 'surroundings.beach'},
] as const satisfies readonly FacilityNames[];

export const discounts = [
  {v2: 'acsi', v1: 'acsi', filter: 'discount.acsi'},
  {v2: 'cci', v1: 'cci', filter: 'discount.cci'},
  {v2: 'ccc', v1: 'ccc', filter: 'discount.ccc'},
  {v2: 'cke', v1: 'cke', filter: 'discount.cke'},
  {v2: 'svr', v1: 'svr', filter: 'discount.svr'},
  {v2: 'qkv', v1: 'qkv', filter: 'discount.qkv'},
  {v2: 'camping_cheque', v1: 'campingCheque', filter: 'discount.campingCheque'},
  {v2: 'best_deal', v1: 'bestDeal', filter: 'discount.bestDeal'},
] as const satisfies readonly FacilityNames[];

export type AmenityCode = (typeof amenities)[number]['v2'];
export type TerrainCode = (typeof terrains)[number]['v2'];
export type SurroundingsCode = (typeof surroundings)[number]['v2'];

/** API v1 calls a free amenity "unpaid". */
export const priceStatusV1 = {free: 'unpaid', paid: 'paid', unknown: 'unknown'} as const;
