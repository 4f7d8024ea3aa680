import {Modal as ReactNativeModal} from 'react-native';
import type {ModalProps} from './types';

export const Modal = (props: ModalProps) => <ReactNativeModal {...props} />;
