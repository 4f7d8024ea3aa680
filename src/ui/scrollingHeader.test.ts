import {atTop, followScroll} from './scrollingHeader';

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
])('shows the header as the list moves: %s', (_, offsets, expected) => {
  const state = offsets.reduce((last, offset) => followScroll(last, offset, END), atTop);
  expect(state).toMatchObject(expected);
});
