import {useRef, useState} from 'react';
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';

export type ScrollState = {
  /** In points, like all offsets here. */
  lastOffset: number;
  /** Where the traveller last scrolled up. */
  anchor: number;
  isCountHidden: boolean;
  areFiltersHidden: boolean;
};

export const initialScrollState: ScrollState = {
  lastOffset: 0,
  anchor: 0,
  isCountHidden: false,
  areFiltersHidden: false,
};

/** Scrolling down hides the header in two steps. The shortest scroll up shows it again. */
export function updateScrollState(state: ScrollState, offset: number, end: number): ScrollState {
  // Beyond its ends, the list only bounces back, which doesn't count as scrolling.
  if (offset < 0) return {...state, lastOffset: 0};
  if (end > 0 && offset > end) return {...state, lastOffset: end};
  // Browsers report the final offset twice.
  if (offset === state.lastOffset) return state;
  if (offset < state.lastOffset) return {...initialScrollState, lastOffset: offset, anchor: offset};
  const distance = offset - state.anchor;
  return {
    ...state,
    lastOffset: offset,
    isCountHidden: state.isCountHidden || distance > 200,
    areFiltersHidden: state.areFiltersHidden || distance > 250,
  };
}

/** Tells which parts of the header are hidden. Pass `onScroll` to the list. */
export function useScrollingHeader() {
  const state = useRef(initialScrollState);
  const [{isCountHidden, areFiltersHidden}, show] = useState(initialScrollState);
  const onScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
    const end = contentSize.height - layoutMeasurement.height;
    const next = updateScrollState(state.current, contentOffset.y, end);
    const isSame =
      next.isCountHidden === isCountHidden && next.areFiltersHidden === areFiltersHidden;
    state.current = next;
    if (!isSame) show(next);
  };
  /** Shows the whole header again. Call it when the list starts again at its top. */
  const showAll = () => {
    state.current = initialScrollState;
    show(initialScrollState);
  };
  return {isCountHidden, areFiltersHidden, onScroll, showAll};
}
