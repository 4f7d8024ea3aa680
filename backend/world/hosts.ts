import type {Host} from './model';
import {coupleIn, hostFor} from './people';
import {pick} from './random';
import type {Spot} from './spot';
import {eachLocale, fill, readSentences} from './texts';

export const introduceHost = ({site, setting, language}: Spot): Host => {
  const introductions = readSentences('hosts.txt');
  const about = pick(introductions[setting] ?? introductions['other']!, site.id, 'about');
  const {woman, man, person} = hostFor(site.id, language);
  return {
    id: site.hostId!,
    person,
    about: eachLocale((locale) =>
      fill(about[locale], locale, {names: coupleIn(locale, woman, man)}),
    ),
  };
};
