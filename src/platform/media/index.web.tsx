import {useEffect, useRef} from 'react';
import {StyleSheet} from 'react-native';
import {prefersReducedMotion} from '../shell/prefersReducedMotion';
import type {PreloadImages, ImageProps, EmbeddedPlayerProps, VideoProps} from './types';

/** Not `expo-image`: in browsers it renders each picture several times. */
export function Image({
  source,
  contentFit = 'cover',
  contentPosition = 'center',
  priority = 'normal',
  transition = 0,
  accessibilityLabel = '',
  draggable,
  onError,
  style,
}: ImageProps) {
  const url = toUrl(source);
  return (
    <img
      // Otherwise the previous picture stays until the new one has loaded.
      key={url}
      ref={(picture) => fadeIn(picture, transition)}
      src={url}
      alt={accessibilityLabel}
      fetchPriority={priority === 'high' ? 'high' : 'auto'}
      loading={priority === 'high' ? 'eager' : 'lazy'}
      draggable={draggable}
      onError={onError}
      style={{
        // Otherwise a large picture could enlarge the element around it.
        position: 'absolute',
        objectFit: contentFit,
        objectPosition: contentPosition,
        ...toCss(style),
      }}
    />
  );
}

/** To a browser, the app's own pictures are URLs as well. */
const toUrl = (source: ImageProps['source']) =>
  typeof source === 'object' ? source?.uri : source?.toString();

/** Fades the picture in when it has loaded. A cached picture is shown at once. */
const fadeIn = (picture: HTMLImageElement | null, duration: number) => {
  if (!picture || picture.complete || prefersReducedMotion()) return;
  picture.onload = () => picture.animate({opacity: [0, 1]}, duration);
};

export const preloadImages: PreloadImages = (pictures) => {
  for (const picture of pictures) {
    const element = document.createElement('img');
    element.fetchPriority = 'low';
    element.src = String(picture);
  }
};

export function Video({url, label, controls = true, isShown = true, style}: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (!isShown) video.current?.pause();
  }, [isShown]);
  return (
    <video
      ref={video}
      src={url}
      aria-label={label}
      controls={controls}
      controlsList="nofullscreen nodownload noplaybackrate noremoteplayback"
      disablePictureInPicture
      playsInline
      preload="metadata"
      style={toCss(style)}
    />
  );
}

export const EmbeddedPlayer = ({url, label, style}: EmbeddedPlayerProps) => (
  <iframe
    src={url}
    title={label}
    allow="fullscreen; encrypted-media"
    // Video services reject players without a referrer.
    referrerPolicy="strict-origin-when-cross-origin"
    // On phones `flex: 0` keeps the element's width and height, in browsers it shrinks the element.
    style={{border: 0, ...toCss(style), flex: 'none'}}
  />
);

const toCss = (style: VideoProps['style'] | ImageProps['style']) =>
  StyleSheet.flatten(style) as React.CSSProperties;
