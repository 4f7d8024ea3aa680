import {random} from './random';

/** Most sites have a few reviews, a few have many, and new ones hardly any. */
export const reviewCountOf = (id: number, ageInDays: number): number =>
  Math.min(Math.floor(random(id, 'reviews') ** 3.4 * 190), Math.floor(ageInDays / 12));

/** The average of the reviews' stars, with one decimal; 0 without reviews. */
export const ratingOf = (id: number, reviewCount: number): number => {
  let sum = 0;
  for (let index = 0; index < reviewCount; index++) sum += starsOf(id, index);
  return reviewCount ? Math.round((sum / reviewCount) * 10) / 10 : 0;
};

export const starsOf = (id: number, index: number): 1 | 2 | 3 | 4 | 5 => {
  const quality = 1 - random(id, 'quality') ** 1.7;
  const luck = random(id * 1000 + index, 'stars');
  if (luck < 0.1 + 0.64 * quality) return 5;
  if (luck < 0.42 + 0.52 * quality) return 4;
  if (luck < 0.68 + 0.3 * quality) return 3;
  return luck < 0.86 + 0.13 * quality ? 2 : 1;
};
