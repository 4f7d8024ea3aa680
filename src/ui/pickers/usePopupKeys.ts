import {useRef, type KeyboardEvent} from 'react';

/**
 * For a field that opens the browser's own list or calendar. Escape closes that, and only the key's
 * release arrives here: it must not close the sheet around the field as well.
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
