import {landscapePath, VIDEO_PATH} from '../pictures/paths';
import type {Photo} from './model';
import {inventHost, inventTraveller} from './people';
import {randomInteger, random, pick} from './random';
import type {SiteContext} from './siteContext';

/** The cover, the host's portrait, pictures and sometimes a video, then travellers' pictures. */
export const inventPhotos = (context: SiteContext, now: number): Photo[] => {
  const {site} = context;
  const isHosted = site.hostId !== undefined;
  const count = photoCount(context);
  if (!count) return [];
  const first = randomInteger(0, 95, site.id, 'cover');
  const opened = Date.parse(site.createdAt);
  const host = isHosted ? inventHost(site.id, context.language).person : undefined;
  return Array.from({length: count}, (_, index) => {
    const displayType = displayTypeOf(index, isHosted);
    const key = site.id * 100 + index;
    return {
      id: `${key}`,
      path: displayType === 'about_us' ? host!.avatar! : landscapePath(first, index),
      displayType,
      type: 'photo',
      ...(index === 2 && isHosted && random(site.id, 'filmed') < 0.1 && videoOf(site.id)),
      by:
        displayType === 'user_generated'
          ? inventTraveller(key, pick(['nl', 'de', 'fr', 'en'] as const, key, 'locale'))
          : host,
      addedAt: new Date(opened + (now - opened) * random(key, 'added')).toISOString(),
    };
  });
};

const nativeVideo = {path: VIDEO_PATH, type: 'video', videoType: 'native'} as const;
/** Some hosts have their video on YouTube. */
const youTubeVideo = {
  path: 'https://www.youtube.com/watch?v=aqz-KE-bpKQ',
  type: 'video',
  videoType: 'youtube',
} as const;
const videoOf = (id: number) => (random(id, 'on YouTube') < 0.3 ? youTubeVideo : nativeVideo);

const photoCount = ({site}: SiteContext): number => {
  if (random(site.id, 'photographed') < (site.hostId ? 0 : 0.12)) return 0;
  return site.hostId
    ? randomInteger(4, 14, site.id, 'photos')
    : randomInteger(1, 6, site.id, 'photos');
};

const displayTypeOf = (index: number, isHosted: boolean): Photo['displayType'] => {
  if (index === 0) return 'cover_photo';
  if (!isHosted) return 'user_generated';
  if (index === 1) return 'about_us';
  return index < 5 ? 'owner_generated' : 'user_generated';
};
