import type {ModalProps as ReactNativeModalProps} from 'react-native';

/**
 * React Native's modal. In browsers, too, the back button calls `onRequestClose` instead of leaving
 * the page.
 */
export type ModalProps = Omit<ReactNativeModalProps, 'onRequestClose'> & {
  onRequestClose?: () => void;
};
