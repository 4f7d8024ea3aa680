type KeyEvent = Pick<KeyboardEvent, 'key' | 'preventDefault'> & {
  currentTarget: HTMLElement;
  nativeEvent: KeyboardEvent;
};

/**
 * For who uses a browser without a mouse: arrows go from the field through the rows and back, Enter
 * from the field to the best row, Escape leaves.
 */
export const moveByKeys = (leave: () => void): object => ({
  // Text fields keep their keys to themselves, so this looks before they do.
  onKeyDownCapture: (event: KeyEvent) => {
    if (event.nativeEvent.isComposing) return;
    if (event.key === 'Escape') leave();
    // Android's keyboards say their key elsewhere: they move by themselves.
    const step = steps[event.key];
    if (!step) return;
    const stops = [
      ...event.currentTarget.querySelectorAll<HTMLElement>('input, [role=list] [role=button]'),
    ];
    const place = stops.indexOf(document.activeElement as HTMLElement);
    if (event.key === 'Enter' && place !== 0) return;
    // The list would scroll, or the cursor jump to the other end of the text.
    event.preventDefault();
    stops[place + step]?.focus();
  },
});

const steps: Partial<Record<string, number>> = {ArrowDown: 1, ArrowUp: -1, Enter: 1};
