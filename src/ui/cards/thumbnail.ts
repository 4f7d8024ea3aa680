import type {NetworkMode} from '@/core/network/networkSlice';
import {getResizeImage} from '../media/getResizeImage';
import type {PictureSource} from '../media/Picture';

/** Source of a small picture: the photo in a matching size, or a file of a downloaded country. */
export const thumbnail = (
  picture: PictureSource | undefined,
  mode: NetworkMode,
  layoutSize = TEASER_SIZE,
) => {
  if (typeof picture !== 'string' || !picture) return picture;
  const isFile = mode !== 'ONLINE' && !HAS_SCHEME.test(picture);
  return isFile ? `file://${picture}` : getResizeImage(picture, layoutSize);
};

const HAS_SCHEME = /^[a-z][a-z\d+.-]*:/i;
const TEASER_SIZE = 200;
