import {useEffect, type RefObject} from 'react';
import type {ScrollView} from 'react-native';

export function useMouseDragScroll(view: RefObject<ScrollView | null>) {
  useEffect(() => {
    const node = view.current?.getScrollableNode() as unknown as HTMLElement | undefined;
    return node && letMouseDrag(node);
  }, [view]);
}

function letMouseDrag(node: HTMLElement) {
  const listening = new AbortController();
  const {signal} = listening;
  let last: number | undefined;
  let moved = 0;

  const onDown = ({pointerType, button, clientX}: PointerEvent) => {
    const canScroll = getComputedStyle(node).overflowX !== 'hidden';
    if (pointerType !== 'mouse' || button !== 0 || !canScroll) return;
    last = clientX;
    moved = 0;
  };
  const onMove = ({clientX}: PointerEvent) => {
    if (last === undefined || clientX === last) return;
    node.style.scrollSnapType = 'none';
    node.scrollLeft -= clientX - last;
    moved += Math.abs(clientX - last);
    last = clientX;
  };
  const onUp = () => {
    if (last === undefined) return;
    last = undefined;
    const target = moved ? findPage(node) : undefined;
    // Not scrollTo, which react-native-web replaces on this element.
    if (target !== undefined && !isAt(node, target))
      node.scroll({left: target, behavior: 'smooth'});
    else node.style.scrollSnapType = '';
  };
  const onScrollEnd = () => {
    // If snapping were turned on earlier, the browser would jump to the page where the drag began.
    if (last === undefined && isAt(node, findPage(node))) node.style.scrollSnapType = '';
  };
  /** The click at the end of a drag must not press the picture. */
  const onClick = (event: MouseEvent) => {
    if (moved > 5) event.stopPropagation();
    moved = 0;
  };

  node.addEventListener('pointerdown', onDown, {signal});
  node.addEventListener('scrollend', onScrollEnd, {signal});
  node.addEventListener('click', onClick, {signal, capture: true});
  node.addEventListener('dragstart', (event) => event.preventDefault(), {signal});
  window.addEventListener('pointermove', onMove, {signal});
  window.addEventListener('pointerup', onUp, {signal});
  return () => listening.abort();
}

/** Offset of the nearest page, limited to the scroll range. Undefined if the strip doesn't snap. */
const findPage = (node: HTMLElement) => {
  const pages = [...(node.firstElementChild?.children ?? [])] as HTMLElement[];
  if (!pages[0] || getComputedStyle(pages[0]).scrollSnapAlign === 'none') return undefined;
  const room = node.scrollWidth - node.clientWidth;
  const starts = pages.map((page) => Math.min(page.offsetLeft - pages[0].offsetLeft, room));
  const away = (start: number) => Math.abs(start - node.scrollLeft);
  return starts.reduce((nearest, start) => (away(start) < away(nearest) ? start : nearest));
};

const isAt = (node: HTMLElement, target?: number) =>
  target === undefined || Math.abs(node.scrollLeft - target) < 2;
