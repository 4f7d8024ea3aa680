/** In milliseconds, between the two touches of a double press. A mouse event has a click count. */
const DOUBLE_PRESS_MS = 500;
/** In points, between the same two touches. */
const DOUBLE_PRESS_DISTANCE = 30;

/**
 * Ignores the second press of a double press if it hits another element than the first. Otherwise
 * it could press something on a screen that has just opened, or stop the map while it is moving.
 */
export const ignoreStrayPresses = () => {
  let lastPress = {target: undefined as Element | null | undefined, at: 0, x: 0, y: 0};
  let isStray = false;
  const isElsewhere = (event: Event) => findPressable(event) !== lastPress.target;

  listen(['pointerdown'], (event) => {
    const {pointerType, timeStamp, clientX, clientY} = event as PointerEvent;
    const isRepeated =
      pointerType === 'touch' &&
      timeStamp - lastPress.at < DOUBLE_PRESS_MS &&
      Math.hypot(clientX - lastPress.x, clientY - lastPress.y) < DOUBLE_PRESS_DISTANCE;
    isStray = isRepeated && isElsewhere(event);
  });
  listen(['mousedown'], (event) => {
    isStray ||= (event as MouseEvent).detail > 1 && isElsewhere(event);
  });
  listen(['click'], (event) => {
    const {timeStamp: at, clientX: x, clientY: y} = event as MouseEvent;
    lastPress = {target: isStray ? lastPress.target : findPressable(event), at, x, y};
  });

  listen(['touchstart', 'touchmove', 'touchend', 'touchcancel'], (event) => {
    if (isStray) event.stopImmediatePropagation();
  });
  listen(['mousedown', 'mouseup', 'click', 'dblclick'], (event) => {
    const isByKey = (event as MouseEvent).detail === 0;
    if (!isStray || isByKey) return;
    event.stopImmediatePropagation();
    event.preventDefault();
  });
};

/** Runs before all other listeners. Passive for touches, so that they don't delay scrolling. */
const listen = (types: string[], listener: (event: Event) => void) => {
  const passive = types[0].startsWith('touch');
  for (const type of types) addEventListener(type, listener, {capture: true, passive});
};

const findPressable = ({target}: Event) =>
  target instanceof Element
    ? target.closest('[tabindex], a, button, input, select, textarea')
    : null;
