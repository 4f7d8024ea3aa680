import type {NetworkMode} from '@/core/network/networkSlice';
import {getResizeImage} from '../media/getResizeImage';
import type {PictureSource} from '../media/Picture';

/** What a teaser loads: the photo in its size, or the file that belongs to a downloaded country. */
export const thumbnail = (picture: PictureSource | undefined, mode: NetworkMode) => {
  if (typeof picture !== 'string' || !picture) return picture;
  const isFile = mode !== 'ONLINE' && !HAS_SCHEME.test(picture);
  return isFile ? `file://${picture}` : getResizeImage(picture, LAYOUT_SIZE);
};

const HAS_SCHEME = /^[a-z][a-z\d+.-]*:/i;
const LAYOUT_SIZE = 200;
