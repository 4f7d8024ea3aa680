import {normalizeText} from './normalizeText';
import type {Site} from './model';
import {random} from './random';
import type {SiteKind} from './siteContext';
import {fillPattern} from './words';

/**
 * Phone numbers that nobody has. France, Germany, Great Britain, Ireland and Sweden reserve some
 * for films; in the other countries listed, they start with digits that aren't assigned. Sites in
 * all other countries have no number.
 */
const phones: Record<string, string> = {
  AT: '+43 600 000 ###',
  BE: '+32 400 00 ## ##',
  CH: '+41 70 000 ## ##',
  DE: '+49 171 39200##',
  DK: '+45 00 0# ## ##',
  ES: '+34 500 00 ## ##',
  FR: '+33 6 39 98 ## ##',
  GB: '+44 1632 960###',
  IE: '+353 20 91# ####',
  IT: '+39 300 00# ####',
  NL: '+31 6 000 # ## ##',
  NO: '+47 00 0# ## ##',
  PT: '+351 900 000 ###',
  SE: '+46 70 174 06 1#',
};

export const contactOf = (
  id: number,
  siteKind: SiteKind,
  name: string,
  countryCode: string,
  town: string,
): Site['contact'] => {
  if (siteKind === 'viewpoint') return {};
  const isMunicipal = siteKind === 'town' || siteKind === 'service';
  if (isMunicipal && random(id, 'contact') < 0.4) return {};
  const host = toHostName(isMunicipal ? town : name);
  const phone = phones[countryCode];
  return {
    ...(random(id, 'email') < 0.8 && {email: `info@${host}`}),
    ...(phone && random(id, 'phone') < 0.85 && {phone: fillPattern(phone, id, 'phone')}),
    ...(random(id, 'website') < 0.8 && {website: `https://www.${host}`}),
  };
};

/** Uses ".example", a domain that is reserved, so that no address belongs to anybody. */
const toHostName = (name: string) => {
  const words = normalizeText(name.replace(/['’]/g, '')).split(' ');
  let host = words[0]!;
  for (const word of words.slice(1)) if (host.length + word.length < 32) host += `-${word}`;
  return `${host}.example`;
};
