import {useImperativeHandle, useRef, type Ref} from 'react';
import type {BottomSheetHandle} from '@/ui/overlays/BottomSheet';

/**
 * Calls `onCancel` once each time a sheet closes without applying. "swipe_down" also stands for the
 * back button and a press beside the sheet.
 */
export function useLeaving(
  ref: Ref<BottomSheetHandle>,
  onCancel: (source: 'close_button' | 'swipe_down') => void,
) {
  const sheet = useRef<BottomSheetHandle>(null);
  useImperativeHandle(ref, () => sheet.current!, []);
  const isLeaving = useRef(false);
  /** Calls `lastly` and closes the sheet. Ignores further calls until the sheet has closed. */
  const leave = (lastly: () => void) => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    lastly();
    sheet.current?.dismiss();
  };
  const onChange = (index: number) => {
    if (index >= 0) return;
    if (!isLeaving.current) onCancel('swipe_down');
    isLeaving.current = false;
  };
  return {leave, onChange, sheet, onClose: () => leave(() => onCancel('close_button'))};
}
