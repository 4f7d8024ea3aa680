import {useRef, type KeyboardEvent} from 'react';

/**
 * For a field that opens the browser's own list or calendar. If Escape closes that popup, the page
 * receives only the `keyup` event, which must not close the sheet around the field as well.
 */
export function usePopupKeys() {
  const pressed = useRef('');
  return {
    onKeyDown: (event: KeyboardEvent) => {
      pressed.current = event.key;
    },
    onKeyUp: (event: KeyboardEvent) => {
      if (event.key === 'Escape' && pressed.current !== 'Escape') event.stopPropagation();
      pressed.current = '';
    },
  };
}
