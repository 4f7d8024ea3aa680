import {useEffect, useRef} from 'react';
import {Modal as ReactNativeModal} from 'react-native';
import {addLayer} from './layerHistory';
import type {ModalProps} from './types';

export function Modal({visible = true, onRequestClose, ...props}: ModalProps) {
  const latest = useRef(onRequestClose);
  useEffect(() => {
    latest.current = onRequestClose;
  });
  useEffect(() => {
    if (!visible) return undefined;
    return addLayer(() => latest.current);
  }, [visible]);
  return <ReactNativeModal {...props} visible={visible} onRequestClose={onRequestClose} />;
}
