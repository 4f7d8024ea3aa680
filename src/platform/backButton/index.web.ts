import {useEffect, useRef} from 'react';
import type {UseBackButton, UseBackToClose} from './types';

/** In browsers the back button only moves between pages. */
export const useBackButton: UseBackButton = () => {};

export const useBackToClose: UseBackToClose = (isOpen, close) => {
  const latest = useRef(close);
  useEffect(() => {
    latest.current = close;
  });
  useEffect(() => {
    if (!isOpen) return undefined;
    // Adds the same page to the history once more. The back button then only removes this entry.
    window.history.pushState(window.history.state, '');
    let hasHistoryEntry = true;
    const handlePopState = (event: PopStateEvent) => {
      hasHistoryEntry = false;
      // The navigation library must not get this event: it would open another page.
      event.stopImmediatePropagation();
      latest.current();
    };
    window.addEventListener('popstate', handlePopState, {capture: true, once: true});
    return () => {
      // The layer was closed in another way, so its history entry is still there.
      if (hasHistoryEntry) window.history.back();
    };
  }, [isOpen]);
};
