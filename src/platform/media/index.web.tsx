import {useEffect, useRef} from 'react';
import {StyleSheet} from 'react-native';
import type {PlayerPageProps, VideoProps} from './types';

export {Image} from 'expo-image';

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

const toCss = (style: VideoProps['style']) => StyleSheet.flatten(style) as React.CSSProperties;
