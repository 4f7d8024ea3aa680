import {useEffect, type RefObject} from 'react';
import type {ScrollView} from 'react-native';

export function useMouseDragScroll(view: RefObject<ScrollView | null>) {
  useEffect(() => {
    const node = view.current?.getScrollableNode() as unknown as HTMLElement | undefined;
    return node && addDragListeners(node);
  }, [view]);
}

function addDragListeners(node: HTMLElement) {
  const abortController = new AbortController();
  const {signal} = abortController;
  let lastX: number | undefined;
  let draggedDistance = 0;

  const onDown = ({pointerType, button, clientX}: PointerEvent) => {
    const canScroll = getComputedStyle(node).overflowX !== 'hidden';
    if (pointerType !== 'mouse' || button !== 0 || !canScroll) return;
    lastX = clientX;
    draggedDistance = 0;
  };
  const onMove = ({clientX}: PointerEvent) => {
    if (lastX === undefined || clientX === lastX) return;
    node.style.scrollSnapType = 'none';
    node.scrollLeft -= clientX - lastX;
    draggedDistance += Math.abs(clientX - lastX);
    lastX = clientX;
  };
  const onUp = () => {
    if (lastX === undefined) return;
    lastX = undefined;
    const target = draggedDistance ? findNearestPageOffset(node) : undefined;
    // Not scrollTo, which react-native-web replaces on this element.
    if (target !== undefined && !isAt(node, target))
      node.scroll({left: target, behavior: 'smooth'});
    else node.style.scrollSnapType = '';
  };
  const onScrollEnd = () => {
    // If snapping were turned on earlier, the browser would jump to the page where the drag began.
    if (lastX === undefined && isAt(node, findNearestPageOffset(node)))
      node.style.scrollSnapType = '';
  };
  /** The click at the end of a drag must not press the picture. */
  const onClick = (event: MouseEvent) => {
    if (draggedDistance > 5) event.stopPropagation();
    draggedDistance = 0;
  };

  node.addEventListener('pointerdown', onDown, {signal});
  node.addEventListener('scrollend', onScrollEnd, {signal});
  node.addEventListener('click', onClick, {signal, capture: true});
  node.addEventListener('dragstart', (event) => event.preventDefault(), {signal});
  window.addEventListener('pointermove', onMove, {signal});
  window.addEventListener('pointerup', onUp, {signal});
  return () => abortController.abort();
}

/** Offset of the nearest page, limited to the scroll range. Undefined if the strip doesn't snap. */
const findNearestPageOffset = (node: HTMLElement) => {
  const pages = [...(node.firstElementChild?.children ?? [])] as HTMLElement[];
  if (!pages[0] || getComputedStyle(pages[0]).scrollSnapAlign === 'none') return undefined;
  const maxOffset = node.scrollWidth - node.clientWidth;
  const pageOffsets = pages.map((page) =>
    Math.min(page.offsetLeft - pages[0].offsetLeft, maxOffset),
  );
  const distanceTo = (start: number) => Math.abs(start - node.scrollLeft);
  return pageOffsets.reduce((nearest, start) =>
    distanceTo(start) < distanceTo(nearest) ? start : nearest,
  );
};

const isAt = (node: HTMLElement, target?: number) =>
  target === undefined || Math.abs(node.scrollLeft - target) < 2;
