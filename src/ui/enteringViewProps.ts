import type {ViewProps} from 'react-native';

export type EnteringViewProps = ViewProps & {
  /** Where the view comes from. With `nowhere`, the default, it only fades in. */
  from?: 'edge' | 'below' | 'above' | 'nowhere';
  /** Also animates when it is removed. */
  animatesExit?: boolean;
};
