import {useImperativeHandle, useRef, type Ref} from 'react';
import type {BottomSheetHandle} from '@/ui/overlays/BottomSheet';

/**
 * Calls `onCancel` once each time a sheet closes without applying. "swipe_down" also stands for the
 * back button and a press beside the sheet.
 */
export function useSheetClosing(
  ref: Ref<BottomSheetHandle>,
  onCancel: (source: 'close_button' | 'swipe_down') => void,
) {
  const sheet = useRef<BottomSheetHandle>(null);
  useImperativeHandle(ref, () => sheet.current!, []);
  const isClosing = useRef(false);
  /** Calls `beforeClose` and closes the sheet. Ignores further calls until the sheet has closed. */
  const closeSheet = (beforeClose: () => void) => {
    if (isClosing.current) return;
    isClosing.current = true;
    beforeClose();
    sheet.current?.dismiss();
  };
  const onChange = (index: number) => {
    if (index >= 0) return;
    if (!isClosing.current) onCancel('swipe_down');
    isClosing.current = false;
  };
  return {closeSheet, onChange, sheet, onClose: () => closeSheet(() => onCancel('close_button'))};
}
