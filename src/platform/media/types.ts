import type {DimensionValue, ImageRequireSource, StyleProp, ViewStyle} from 'react-native';

export interface ImageProps {
  /** One of the app's own pictures, or an address. */
  source?: ImageRequireSource | string | {uri: string; width?: number; height?: number} | null;
  contentFit?: 'cover' | 'contain' | 'fill' | 'none';
  contentPosition?: 'center' | 'bottom';
  priority?: 'normal' | 'high';
  /** How long a picture that had to be loaded takes to appear, in milliseconds. */
  transition?: number;
  accessible?: boolean;
  /** Without it the picture is decoration. */
  accessibilityLabel?: string;
  draggable?: boolean;
  onError?: () => void;
  style?: {width: DimensionValue; height: DimensionValue};
}

/** Has the browser keep pictures of the app for a time without a network. Phones have them all. */
export type FetchPictures = (pictures: readonly ImageRequireSource[]) => void;

export interface VideoProps {
  url: string;
  /** What a screen reader calls it. */
  label: string;
  /** The system's own controls. Without them the video stays at its first picture. */
  controls?: boolean;
  /** False pauses a running video, true doesn't start it. */
  isShown?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The page of a video service with its player. */
export interface PlayerPageProps {
  url: string;
  label: string;
  /** Runs in the page once it has loaded. A browser lets no page run anything in one of another host. */
  script?: string;
  style?: StyleProp<ViewStyle>;
}
