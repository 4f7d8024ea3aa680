import {chance, pick} from './random';
import type {Setting, Surroundings} from './spot';
import {fill} from './texts';
import {wordsFor} from './words';

export const nameSite = (
  id: number,
  {
    setting,
    water,
    town,
    language,
  }: {setting: Setting; water: Surroundings['water']; town: string; language: string},
): string => {
  const patterns = patternsFor(language, setting);
  const byWater = water ? patterns.filter((pattern) => pattern.includes('{by}')) : [];
  const inland = patterns.filter((pattern) => !pattern.includes('{by}'));
  const chosen = byWater.length && chance(id, 'sign') < 0.6 ? byWater : inland;
  const sign = pick(chosen, id, 'name');
  const draw = (slot: string) =>
    slot === 'town' ? town : pick(wordsFor(language, slot === 'by' ? water! : slot), id, slot);
  const slots = Array.from(sign.matchAll(/\{(\w+)\}/g), ([, slot]) => slot!);
  return fill(sign, language, Object.fromEntries(slots.map((slot) => [slot, draw(slot)])));
};

/** Falls back to more general names: some languages have none for some kinds of sites. */
const patternsFor = (language: string, setting: Setting) =>
  [setting, setting === 'garden' ? 'campsite' : 'town', 'campsite']
    .map((kind) => wordsFor(language, kind))
    .find((patterns) => patterns.length)!;
