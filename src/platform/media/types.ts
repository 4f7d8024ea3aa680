import type {DimensionValue, ImageRequireSource, StyleProp, ViewStyle} from 'react-native';

export interface ImageProps {
  /** One of the app's own pictures, or a URL. */
  source?: ImageRequireSource | string | {uri: string; width?: number; height?: number} | null;
  contentFit?: 'cover' | 'contain' | 'fill' | 'none';
  contentPosition?: 'center' | 'bottom';
  priority?: 'normal' | 'high';
  /** How long a picture fades in after it has loaded, in milliseconds. */
  transition?: number;
  accessible?: boolean;
  /** Without it, screen readers skip the picture. */
  accessibilityLabel?: string;
  draggable?: boolean;
  onError?: () => void;
  style?: {width: DimensionValue; height: DimensionValue};
}

/** In browsers, preloads the app's own pictures, so that they show without a network, too. */
export type PreloadImages = (pictures: readonly ImageRequireSource[]) => void;

export interface VideoProps {
  url: string;
  /** What a screen reader calls it. */
  label: string;
  /** Shows the system's controls. Without them the video can't be started. */
  controls?: boolean;
  /** False pauses a running video, true doesn't start it. */
  isShown?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The page of a video service with its player. */
export interface EmbeddedPlayerProps {
  url: string;
  label: string;
  /** JavaScript that runs in the page when it has loaded. Only on phones: browsers forbid it. */
  script?: string;
  style?: StyleProp<ViewStyle>;
}
