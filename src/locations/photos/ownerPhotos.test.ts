import type {MediaResponse} from '@/api/apiV2/types.gen';
import {prependOwnerPhotos, toOwnerPhotos} from './ownerPhotos';

const media = (names: string) =>
  names.split(' ').map((url): MediaResponse => {
    const isVideo = url.startsWith('video');
    const displayType = isVideo
      ? 'about_us'
      : url.startsWith('guest')
        ? 'user_generated'
        : 'owner_generated';
    return {id: url, order: 0, url, type: isVideo ? 'video' : 'photo', displayType};
  });
const urlsOf = (photos: readonly {url: string}[]) => photos.map(({url}) => url).join(' ');

it.each([
  ['a video', 'video', 'video'],
  ['a video behind photos', 'a b video guest', 'a video b'],
  ['a video in front', 'video a b', 'a video b'],
  ['photos only', 'guest b a', 'b a'],
])('returns the media of the host, with a video in second place: %s', (_, all, shown) => {
  expect(urlsOf(toOwnerPhotos(media(all)))).toBe(shown);
});

it.each([
  ['2 photos, page 1', 'a b', 1, 'a b 1 2 3'],
  ['2 photos, page 2', 'a b', 2, '1 2 3 4 5'],
  ['6 photos, page 1', 'a b c d e f', 1, 'a b c d e'],
  ['6 photos, page 2', 'a b c d e f', 2, 'f'],
])(
  "prepends the photos of the host to a page of travellers' photos: %s",
  (_, own, pageIndex, shown) => {
    const page = {pageIndex, itemsPerPage: 5, items: media('1 2 3 4 5').map(({url}) => ({url}))};
    expect(urlsOf(prependOwnerPhotos(toOwnerPhotos(media(own)), page))).toBe(shown);
  },
);
