/**
 * Lets the space bar press an element that is neither a button nor a link, such as a check box. In
 * browsers, React Native handles only the Enter key there. Phones don't need this.
 */
export const pressWithSpace = (press: () => void): object => ({
  onKeyDown: (
    event: Pick<KeyboardEvent, 'key' | 'target' | 'currentTarget' | 'preventDefault'>,
  ) => {
    if (event.key !== ' ' || event.target !== event.currentTarget) return;
    // By default, the space bar scrolls the page.
    event.preventDefault();
    press();
  },
});
