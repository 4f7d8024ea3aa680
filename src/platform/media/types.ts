import type {StyleProp, ViewStyle} from 'react-native';

export type {ImageProps} from 'expo-image';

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
