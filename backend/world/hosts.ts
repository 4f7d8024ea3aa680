import type {Host} from './model';
import {coupleName, inventHost} from './people';
import {pick} from './random';
import type {SiteContext} from './siteContext';
import {mapLocales, fill, readSentences} from './texts';

export const createHost = ({site, siteKind, language}: SiteContext): Host => {
  const introductions = readSentences('hosts.txt');
  const about = pick(introductions[siteKind] ?? introductions['other']!, site.id, 'about');
  const {woman, man, person} = inventHost(site.id, language);
  return {
    id: site.hostId!,
    person,
    about: mapLocales((locale) =>
      fill(about[locale], locale, {names: coupleName(locale, woman, man)}),
    ),
  };
};
