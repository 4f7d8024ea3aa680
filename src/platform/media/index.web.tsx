import {useEffect, useRef} from 'react';
import {StyleSheet} from 'react-native';
import {wantsCalm} from '../shell/wantsCalm';
import type {FetchPictures, ImageProps, PlayerPageProps, VideoProps} from './types';

/** Browsers draw pictures by themselves. The package for phones would draw each several times over. */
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
  const address = toAddress(source);
  return (
    <img
      // The picture before it would stay until this one has come.
      key={address}
      ref={(picture) => fadeIn(picture, transition)}
      src={address}
      alt={accessibilityLabel}
      fetchPriority={priority === 'high' ? 'high' : 'auto'}
      loading={priority === 'high' ? 'eager' : 'lazy'}
      draggable={draggable}
      onError={onError}
      style={{
        // In the flow, its frame would have to make room for a large one.
        position: 'absolute',
        objectFit: contentFit,
        objectPosition: contentPosition,
        ...toCss(style),
      }}
    />
  );
}

/** To a browser, the app's own pictures are addresses as well. */
const toAddress = (source: ImageProps['source']) =>
  typeof source === 'object' ? source?.uri : source?.toString();

/** Once it has come. What the browser still had stands at once. */
const fadeIn = (picture: HTMLImageElement | null, duration: number) => {
  if (!picture || picture.complete || wantsCalm()) return;
  picture.onload = () => picture.animate({opacity: [0, 1]}, duration);
};

export const fetchPictures: FetchPictures = (pictures) => {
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

export const PlayerPage = ({url, label, style}: PlayerPageProps) => (
  <iframe
    src={url}
    title={label}
    allow="fullscreen; encrypted-media"
    // Video services refuse players that don't say where they are shown.
    referrerPolicy="strict-origin-when-cross-origin"
    // Phones read a flex of 0 as "the size it says", browsers as "the smallest that will do".
    style={{border: 0, ...toCss(style), flex: 'none'}}
  />
);

const toCss = (style: VideoProps['style'] | ImageProps['style']) =>
  StyleSheet.flatten(style) as React.CSSProperties;
