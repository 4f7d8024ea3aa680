import {landscapePath} from '../pictures/paths';
import type {RentalUnit} from './model';
import {randomInteger, random} from './random';
import type {SiteContext} from './siteContext';
import {readSentences} from './texts';

interface Kind {
  unit: Pick<RentalUnit, 'type' | 'minGuests' | 'maxGuests' | 'squareMetres' | 'petsAllowed'>;
  /** The price as a multiple of that of a motorhome pitch. */
  price: number;
  probability: number;
}

const unit = (
  type: RentalUnit['type'],
  minGuests: number,
  maxGuests: number,
  squareMetres: number,
  petsAllowed: number,
) => ({type, minGuests, maxGuests, squareMetres, petsAllowed});

const kinds: Record<string, Kind> = {
  camperSpot: {unit: unit('CAMPER_SPOT', 1, 4, 70, 2), price: 1, probability: 1},
  camperSpotLarge: {unit: unit('CAMPER_SPOT', 1, 6, 110, 2), price: 1.3, probability: 0.6},
  pitch: {unit: unit('CAMPING_PITCH', 1, 6, 100, 2), price: 0.95, probability: 0.9},
  pitchComfort: {unit: unit('CAMPING_PITCH', 1, 6, 120, 2), price: 1.25, probability: 0.6},
  tent: {unit: unit('TENT', 2, 4, 28, 0), price: 2.6, probability: 0.4},
  home: {unit: unit('HOME', 2, 6, 42, 1), price: 4, probability: 0.4},
  room: {unit: unit('ROOM', 1, 2, 18, 0), price: 2.8, probability: 0.2},
};

/** The units that can be booked directly: only `TRAVEL_BASE` sites have any. Prices in euros. */
export const listRentalUnits = ({site}: SiteContext): RentalUnit[] => {
  if (site.bookingSystem !== 'TRAVEL_BASE') return [];
  const base = randomInteger(19, 36, site.id, 'unit price');
  return Object.entries(kinds)
    .filter(([name, {probability}]) => random(site.id, name) < probability)
    .map(([name, {unit, price}], index) => ({
      ...unit,
      id: `${site.sitecode}-${index + 1}`,
      names: readSentences('units.txt')[name]![0]!,
      perNight: Math.round(base * price),
      photo: landscapePath(site.id, index),
    }));
};
