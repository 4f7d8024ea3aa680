import {random, pick} from './random';
import type {SiteKind, Surroundings} from './siteContext';
import {fill} from './texts';
import {wordsFor} from './words';

export const nameSite = (
  id: number,
  {
    siteKind,
    water,
    town,
    language,
  }: {siteKind: SiteKind; water: Surroundings['water']; town: string; language: string},
): string => {
  const patterns = patternsFor(language, siteKind);
  const byWater = water ? patterns.filter((pattern) => pattern.includes('{by}')) : [];
  const inland = patterns.filter((pattern) => !pattern.includes('{by}'));
  const chosen = byWater.length && random(id, 'sign') < 0.6 ? byWater : inland;
  const template = pick(chosen, id, 'name');
  const valueFor = (slot: string) =>
    slot === 'town' ? town : pick(wordsFor(language, slot === 'by' ? water! : slot), id, slot);
  const slots = Array.from(template.matchAll(/\{(\w+)\}/g), ([, slot]) => slot!);
  return fill(template, language, Object.fromEntries(slots.map((slot) => [slot, valueFor(slot)])));
};

/** Falls back to more general names: some languages have none for some kinds of sites. */
const patternsFor = (language: string, siteKind: SiteKind) =>
  [siteKind, siteKind === 'garden' ? 'campsite' : 'town', 'campsite']
    .map((kind) => wordsFor(language, kind))
    .find((patterns) => patterns.length)!;
