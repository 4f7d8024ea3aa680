import type {ViewProps} from 'react-native';

export type ArrivingViewProps = ViewProps & {
  /** Where it comes from: the edge of the screen, a little way off, or nowhere. */
  from?: 'edge' | 'below' | 'above' | 'nowhere';
  /** Is seen to go again as well. */
  leaves?: boolean;
};
