import {useImperativeHandle, useRef, type Ref} from 'react';
import type {BottomSheetHandle} from '@/ui/overlays/BottomSheet';

/** Tells each closing of a sheet once: as a press on one of its buttons, or as a swipe or a press beside it. */
export function useLeaving(
  ref: Ref<BottomSheetHandle>,
  /** The traveller left without applying. */
  onCancel: (source: 'close_button' | 'swipe_down') => void,
) {
  const sheet = useRef<BottomSheetHandle>(null);
  useImperativeHandle(ref, () => sheet.current!, []);
  const isLeaving = useRef(false);
  /** Does a last thing and closes the sheet. A second press while it is on its way out does nothing. */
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
