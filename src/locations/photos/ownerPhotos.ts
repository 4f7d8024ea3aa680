// No screen uses this file yet: see `photos.ts`.

import type {MediaResponse} from '@/api/apiV2/types.gen';
import {MEDIA_TYPES} from '@/core/mediaTypes';
import {mapV2MediaToPhoto, MEDIA_DISPLAY_TYPES, type Photo} from './media';
import {getStartIndex, type Paging} from '../paging/pages';

/** The host's photos and video, in the order in which they are shown before travellers' photos. */
export const toOwnerPhotos = (media?: readonly MediaResponse[] | null) =>
  moveVideoToSecondPositionInTheList((media ?? []).filter(isOwnerMedia).map(mapV2MediaToPhoto));

const isOwnerMedia = ({type, displayType}: MediaResponse) =>
  (type === MEDIA_TYPES.IMAGE && displayType === MEDIA_DISPLAY_TYPES.OWNER) ||
  (type === MEDIA_TYPES.VIDEO && displayType === MEDIA_DISPLAY_TYPES.ABOUT_US);

const moveVideoToSecondPositionInTheList = (photos: Photo[]) => {
  const video = photos.find(({type}) => type === MEDIA_TYPES.VIDEO);
  if (!video || photos.length < 2) return photos;
  const [first, ...others] = photos.filter((photo) => photo !== video);
  return [first, video, ...others];
};

/** Keeps the length of the page. Photos that no longer fit aren't shown on any page. */
export const prependOwnerPhotos = (
  ownerPhotos: readonly Photo[],
  {items, ...page}: Pick<Paging, 'pageIndex' | 'itemsPerPage'> & {items: readonly Photo[]},
) => {
  const start = getStartIndex(page);
  const shown = ownerPhotos.slice(start, start + page.itemsPerPage);
  if (!shown.length) return [...items];
  return [...shown, ...items.slice(0, Math.max(items.length - ownerPhotos.length, 0))];
};
