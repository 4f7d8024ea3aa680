type KeyEvent = Pick<KeyboardEvent, 'key' | 'preventDefault'> & {
  currentTarget: HTMLElement;
  nativeEvent: KeyboardEvent;
};

/**
 * Keyboard control for browsers. The arrow keys move between the field and the rows, Enter moves
 * from the field to the first row, and Escape leaves the screen.
 */
export const getKeyboardNavigationProps = (onEscape: () => void): object => ({
  // Listens in the capture phase, because text fields stop the propagation of key events.
  onKeyDownCapture: (event: KeyEvent) => {
    if (event.nativeEvent.isComposing) return;
    if (event.key === 'Escape') onEscape();
    // On Android devices `event.key` is undefined. There the system itself moves the focus.
    const step = steps[event.key];
    if (!step) return;
    const stops = [
      ...event.currentTarget.querySelectorAll<HTMLElement>('input, [role=list] [role=button]'),
    ];
    const place = stops.indexOf(document.activeElement as HTMLElement);
    if (event.key === 'Enter' && place !== 0) return;
    // Otherwise the list would scroll, or the cursor would jump within the text.
    event.preventDefault();
    stops[place + step]?.focus();
  },
});

const steps: Partial<Record<string, number>> = {ArrowDown: 1, ArrowUp: -1, Enter: 1};
