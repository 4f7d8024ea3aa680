/**
 * Makes the space bar press what is neither button nor link, such as a check box: browsers send
 * it only the Enter key. Phones press it by themselves.
 */
export const pressWithSpace = (press: () => void): object => ({
  onKeyDown: (
    event: Pick<KeyboardEvent, 'key' | 'target' | 'currentTarget' | 'preventDefault'>,
  ) => {
    if (event.key !== ' ' || event.target !== event.currentTarget) return;
    // The page would scroll.
    event.preventDefault();
    press();
  },
});
