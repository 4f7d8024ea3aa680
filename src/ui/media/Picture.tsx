import type {ImageRequireSource} from 'react-native';
import success from '@/assets/images/illustrations/success.png';
import {Image} from '@/platform/media';
import type {ImageProps} from '@/platform/media/types';
import {useLoadFailure} from './useLoadFailure';

/** One of the app's own pictures, or a URL. */
export type PictureSource = ImageRequireSource | string | null;

export type ResizeMode = 'cover' | 'contain' | 'stretch' | 'center';

type Props = {
  source?: PictureSource;
  resizeMode?: ResizeMode;
  /** The size on the screen, if it is known. */
  width?: number;
  height?: number;
  priority?: ImageProps['priority'];
  /** What a screen reader says; without it the picture is decoration. */
  label?: string;
};

/** Fills its parent. Shows an illustration if loading fails, and nothing if `source` is no URL. */
export function Picture({source, resizeMode = 'cover', width, height, priority, label}: Props) {
  const [hasFailed, onError] = useLoadFailure(source);
  const resolved = toImageSource(source, width, height);
  if (!resolved) return null;
  return (
    <Image
      source={hasFailed ? success : resolved}
      contentFit={CONTENT_FIT[resizeMode]}
      // Crops photos at the top, where there is mostly sky.
      contentPosition={resizeMode === 'cover' ? 'bottom' : 'center'}
      priority={priority}
      transition={200}
      accessible={!!label}
      accessibilityLabel={label ?? ''}
      draggable={false}
      onError={onError}
      style={fill}
    />
  );
}

/** The source for the platform's `Image`, or undefined if the text isn't the URL of a picture. */
export const toImageSource = (source?: PictureSource, width?: number, height?: number) => {
  if (typeof source !== 'string') return source;
  return IMAGE_URL.test(source) ? {uri: source, width, height} : undefined;
};

// Browsers give photos that were just picked as `blob:http://…` or as data.
const IMAGE_URL = /\b(https?|file):\/\/|^data:image\//;

const CONTENT_FIT = {cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none'} as const;

const fill = {width: '100%', height: '100%'} as const;
