import type {MessageId} from '@/i18n/messageIds';
import type {IconName} from '@/ui/Icon';
import {
  formatMaximumLength,
  formatPitchCount,
  formatMaximumStay,
  type LabelFormatter,
} from './limitLabels';

type Row = {title: MessageId; icon: IconName};
type TerrainRow = Row & {labelFormatter?: LabelFormatter};

/** The keys are the codes in API v1, here and in the tables below. */
export const AmenitiesMap: Readonly<Partial<Record<string, Row>>> = {
  'nudity-allowed': row('amenity.nudityAllowed', 'facilities_underwear'),
  'camping-behaviour-not-allowed': row('amenity.campingBehaviourNotAllowed', 'facilities_camping'),
  'clothes-wash-dry': row('amenity.clothesWashDry', 'facilities_washing_machine'),
  'discharge-toilet': row('amenity.dischargeToilet', 'facilities_wc'),
  'discharge-wastewater': row('amenity.dischargeWasteWater', 'facilities_water_bucket'),
  'dogs-allowed': row('amenity.dogsAllowed', 'facilities_pet'),
  electricity: row('amenity.electricity', 'facilities_plug'),
  'garbage-container': row('amenity.garbageContainer', 'facilities_trash'),
  internet: row('amenity.internet', 'facilities_wifi'),
  'passer-by-amenities': row('amenity.passerByAmenities', 'facilities_passing'),
  playground: row('amenity.playground', 'facilities_playGround'),
  shower: row('amenity.shower', 'facilities_shower'),
  toilet: row('amenity.toilet', 'facilities_toilet_paper'),
  water: row('amenity.water', 'facilities_water'),
  'wheelchair-friendly': row('amenity.wheelchairFriendly', 'facilities_handicap'),
  'swimming-pool': row('amenity.swimmingpool', 'facilities_pool'),
  'rolls-service': row('amenity.breadservice', 'facilities_bread'),
  'bicycle-rental': row('amenity.bicyclerental', 'facilities_bike'),
  'tumble-dryer': row('amenity.tumbledryer', 'facilities_drying'),
  'shop-or-kiosk': row('amenity.shoporkiosk', 'facilities_shop'),
  campfire: row('amenity.campfire', 'facilities_fire'),
};

export const SurroundingsMap: Readonly<Partial<Record<string, Row>>> = {
  swimmingPoolNear: row('surroundings.swimmingPool', 'facilities_pool'),
  fishingNear: row('surroundings.fish', 'environment_fishing'),
  cyclingNear: row('surroundings.cycle', 'environment_bike'),
  hikingNear: row('surroundings.hiking', 'environment_walking'),
  skiingNear: row('surroundings.ski', 'environment_ski'),
  supermarketNear: row('surroundings.supermarket', 'environment_cart'),
  cityNear: row('surroundings.city', 'environment_city'),
  restaurantNear: row('surroundings.restaurant', 'environment_fork'),
  marinaNear: row('surroundings.marina', 'location_yacht2'),
  inAForestedArea: row('surroundings.forestedarea', 'environment_forest'),
  byTheWater: row('surroundings.bywater', 'environment_waves'),
  inCityCenter: row('surroundings.citycenter', 'environment_city'),
  inTheMountains: row('surroundings.mountains', 'environment_nature'),
  publicTransportNear: row('surroundings.publictransport', 'environment_bus'),
  wellnessNear: row('surroundings.wellness', 'environment_sauna'),
};

export const TerrainMap: Readonly<Record<string, TerrainRow>> = {
  especiallyForCampers: row('terrain.especiallyForCampers', 'terrain_rv'),
  illuminated: row('terrain.illuminated', 'terrain_light'),
  hardened: row('terrain.hardened', 'terrain_tiny_squares'),
  grass: row('terrain.grass', 'terrain_grass'),
  security: row('terrain.security', 'terrain_camera'),
  onMixParking: row('terrain.onMixParking', 'terrain_mixparking'),
  atARestaurant: row('terrain.atarestaurant', 'terrain_mixparking'),
  atAMarina: row('terrain.atamarina', 'location_maria'),
  atAFarm: row('terrain.atafarm', 'location_tractor'),
  atAGolfCourse: row('terrain.atagolfcourse', 'location_golf'),
  motorhomePark: row('terrain.motorhomepark', 'facilities_placeholder'),
  atTheGateOrAdjacentToACampsite: row('terrain.gateorcampsite', 'location_gatecar'),
  wildCamping: row('terrain.wildcamping', 'facilities_placeholder'),
  numberOfDuvivoVavod: {
    ...row('terrain.numberOfSpots', 'terrain_rv'),
    labelFormatter: formatPitchCount,
  },
  maximumStay: {...row('terrain.maxStay', 'terrain_maxstay'), labelFormatter: formatMaximumStay},
  maximumCamperLength: {
    ...row('terrain.camperLength', 'terrain_length'),
    labelFormatter: formatMaximumLength,
  },
};

/** At service areas nobody may stay overnight, whatever `maximumStay` says. */
export const servicePlaceTerrain: typeof TerrainMap = {
  ...TerrainMap,
  maximumStay: {
    ...TerrainMap.maximumStay,
    labelFormatter: (_, formatMessage) =>
      formatMessage('poi.details.overview.maximumStay.forbidden'),
  },
};

type FilterLabelName = MessageId extends infer Id
  ? Id extends `filters.label.${infer Rest}`
    ? Rest
    : never
  : never;

function row(name: FilterLabelName, icon: IconName): Row {
  return {title: `filters.label.${name}`, icon};
}
