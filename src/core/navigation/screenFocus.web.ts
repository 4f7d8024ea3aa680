/** For each covered screen, the element that had the focus, usually the button that was pressed. */
const openers = new WeakMap<HTMLElement, HTMLElement>();

/**
 * Moves the focus to the first heading of a new screen, where screen readers then go on reading.
 * Returns a function for the removal of the screen, which gives the focus back to its opener.
 */
export const moveFocusTo = (screen: HTMLElement, covered: HTMLElement) => {
  const {activeElement} = document;
  if (covered.contains(activeElement)) openers.set(covered, activeElement as HTMLElement);
  // Once the user has moved the focus into the new screen, it stays there.
  const canMoveFocus = () =>
    document.activeElement === document.body || covered.contains(document.activeElement);

  // Some screens have no heading before their data has loaded.
  const observer = new MutationObserver(() => focusHeading());
  const focusHeading = () => {
    if (!canMoveFocus() || focusFirstHeading(screen)) observer.disconnect();
  };
  observer.observe(screen, {childList: true, subtree: true});
  // After the first paint, because the browser computes the layout of the page to move the focus.
  requestAnimationFrame(() => setTimeout(focusHeading));
  return () => {
    observer.disconnect();
    // If React removed a focused element, the browser would compute the layout of both screens anew.
    if (screen.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
    // Waits until React has removed the screen and shows the covered one again.
    queueMicrotask(() => {
      if (document.activeElement !== document.body) return;
      // Has no effect if yet another screen covers the opener.
      openers.get(covered)?.focus({preventScroll: true});
      if (document.activeElement === document.body) focusFirstHeading(covered);
    });
  };
};

const focusFirstHeading = (screen: HTMLElement) => {
  const headings = screen.querySelectorAll<HTMLElement>('h1, h2, h3, h4, h5, h6, [role=heading]');
  for (const heading of headings) {
    heading.tabIndex = -1;
    // An outline would make the heading look like a button.
    heading.style.outline = 'none';
    heading.focus({preventScroll: true});
    // Hidden elements can't have the focus.
    if (document.activeElement === heading) return true;
  }
  return false;
};
