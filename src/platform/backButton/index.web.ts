import {useEffect, useRef} from 'react';
import type {UseBackButton, UseBackToClose} from './types';

/** A browser's button leads from page to page. */
export const useBackButton: UseBackButton = () => {};

export const useBackToClose: UseBackToClose = (isOpen, close) => {
  const latest = useRef(close);
  useEffect(() => {
    latest.current = close;
  });
  useEffect(() => {
    if (!isOpen) return undefined;
    // The button takes away what came last: the same page once more.
    window.history.pushState(window.history.state, '');
    let isThere = true;
    const closeInstead = (event: PopStateEvent) => {
      isThere = false;
      // The navigation knows nothing of it, and would look for another page.
      event.stopImmediatePropagation();
      latest.current();
    };
    window.addEventListener('popstate', closeInstead, {capture: true, once: true});
    return () => {
      // Closed in another way.
      if (isThere) window.history.back();
    };
  }, [isOpen]);
};
