import type {MessageId} from '@/i18n/messageIds';
import {
  MAXIMUM_STAY_VALUES,
  type ChoiceDefinition,
  type FilterOption,
  type PropertyDefinition,
  type PropertyName,
} from '../filters';

type Children = readonly (PropertyDefinition | ChoiceDefinition)[];

const noPreference: FilterOption = {label: 'filters.label.amenity.button.noPreference'};

export const amenities: Children = [
  checkbox('amenity.dischargeWasteWater'),
  checkbox('amenity.dischargeToilet'),
  checkbox('amenity.passerByAmenities'),
  checkbox('amenity.water'),
  checkbox('amenity.electricity'),
  checkbox('amenity.toilet'),
  checkbox('amenity.shower'),
  checkbox('amenity.clothesWashDry'),
  checkbox('amenity.tumbledryer', 'amenity.tumbleDryer'),
  checkbox('amenity.garbageContainer'),
  checkbox('amenity.internet'),
  checkbox('amenity.shoporkiosk', 'amenity.shopOrKiosk'),
  checkbox('amenity.breadservice', 'amenity.rollsService'),
  checkbox('amenity.swimmingpool', 'amenity.swimmingPool'),
  checkbox('amenity.playground'),
  checkbox('amenity.bicyclerental', 'amenity.bicycleRental'),
  checkbox('amenity.campfire'),
];

export const terrain: Children = [
  checkbox('terrain.wildcamping', 'terrain.wildCamping'),
  checkbox('terrain.gateorcampsite', 'terrain.atTheGateOrAdjacentToACampsite'),
  checkbox('terrain.motorhomepark', 'terrain.motorhomePark'),
  checkbox('terrain.atarestaurant', 'terrain.atARestaurant'),
  checkbox('terrain.atafarm', 'terrain.atAFarm'),
  checkbox('terrain.atamarina', 'terrain.atAMarina'),
  checkbox('terrain.atagolfcourse', 'terrain.atAGolfCourse'),
  checkbox('terrain.hardened'),
  checkbox('terrain.grass'),
  checkbox('terrain.security'),
  checkbox('terrain.illuminated'),
  {
    type: 'dropdown',
    field: 'filters.maxDuvivoVavod',
    label: 'filters.label.amenity.duvivoVavod',
    options: [
      noPreference,
      {label: 'filters.label.amenity.duvivoVavod.range', value: [0, 5]},
      {label: 'filters.label.amenity.duvivoVavod.range', value: [6, 10]},
      {label: 'filters.label.amenity.duvivoVavod.range', value: [11, 25]},
      {label: 'filters.label.amenity.duvivoVavod.rangeMoreThan', value: [26, 9999]},
    ],
  },
  {
    type: 'dropdown',
    field: 'filters.maxCamperLength',
    label: 'filters.label.amenity.maxCamperLength',
    options: [noPreference, ...[6, 7, 8, 9, 10, 11, 12].map(metres)],
  },
  {
    type: 'dropdown',
    field: 'filters.maxHoursToStay',
    label: 'filters.label.amenity.maximumStay',
    options: [
      noPreference,
      stay('sevenDaysOrMore', MAXIMUM_STAY_VALUES.SEVEN_DAYS_OR_MORE),
      stay('twoToSixDays', MAXIMUM_STAY_VALUES.TWO_TO_SIX_DAYS),
      stay('oneDayMax', MAXIMUM_STAY_VALUES.ONE_DAY),
      stay('forbidden', MAXIMUM_STAY_VALUES.FORBIDDEN),
    ],
  },
];

export const surroundings: Children = [
  checkbox('surroundings.mountains', 'surroundings.inTheMountains'),
  checkbox('surroundings.bywater', 'surroundings.byTheWater'),
  checkbox('surroundings.forestedarea', 'surroundings.inAForestedArea'),
  checkbox('surroundings.citycenter', 'surroundings.inCityCenter'),
  checkbox('surroundings.publictransport', 'surroundings.publicTransportNear'),
  checkbox('surroundings.supermarket'),
  checkbox('surroundings.swimmingPool'),
  checkbox('surroundings.hiking'),
  checkbox('surroundings.fish'),
  checkbox('surroundings.ski'),
  checkbox('surroundings.cycle'),
];

export const discounts: Children = [
  checkbox('discount.acsi'),
  checkbox('discount.cci'),
  checkbox('discount.ccc'),
  checkbox('discount.cke'),
  checkbox('discount.svr'),
  checkbox('discount.qkv'),
  checkbox('discount.campingCheque'),
  checkbox('discount.bestDeal'),
];

type LabelName<Id = MessageId> = Id extends `filters.label.${infer Name}` ? Name : never;

/** `property` is needed only where its name differs from that of the label. */
function checkbox(
  label: Extract<LabelName, PropertyName>,
  property: PropertyName = label,
): PropertyDefinition {
  return {
    type: 'checkbox',
    field: 'filters.properties',
    label: `filters.label.${label}`,
    property,
  };
}

function metres(value: number): FilterOption {
  return {label: 'filters.label.amenity.maxCamperLength.unit', value};
}

function stay(
  name: 'sevenDaysOrMore' | 'twoToSixDays' | 'oneDayMax' | 'forbidden',
  value: FilterOption['value'],
): FilterOption {
  return {label: `filters.label.amenity.maximumStay.${name}`, value};
}
