import {initialScrollState, updateScrollState} from './useScrollingHeader';

const END = 1000;
const SHOWN = {isCountHidden: false, areFiltersHidden: false};

it.each([
  ['a little down', [120, 200], SHOWN],
  ['further down', [220], {isCountHidden: true, areFiltersHidden: false}],
  ['far down', [220, 260], {isCountHidden: true, areFiltersHidden: true}],
  ['at rest', [260, 260], {isCountHidden: true, areFiltersHidden: true}],
  ['slightly up', [600, 599], SHOWN],
  ['up, then a little down', [600, 400, 590], SHOWN],
  ['pulled past the top', [0, -40, 0], SHOWN],
  [
    'springing back from the end',
    [END, END + 60, END],
    {isCountHidden: true, areFiltersHidden: true},
  ],
])('hides and shows parts of the header after scrolling: %s', (_, offsets, expected) => {
  const state = offsets.reduce(
    (last, offset) => updateScrollState(last, offset, END),
    initialScrollState,
  );
  expect(state).toMatchObject(expected);
});
