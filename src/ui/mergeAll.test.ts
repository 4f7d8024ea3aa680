import {mergeAll} from './mergeAll';

type Styles = Record<string, object | undefined>;

it('returns a single object unchanged', () => {
  const styles = {container: {height: 50}};
  expect(mergeAll(styles)).toBe(styles);
});

it.each<[string, Styles[], Styles]>([
  [
    'deeply, and the last value wins',
    [{box: {height: 50, width: 100}}, {box: {height: 48}}, {box: {height: 40}, label: {flex: 1}}],
    {box: {height: 40, width: 100}, label: {flex: 1}},
  ],
  ['lists by replacing them', [{box: [1, 2]}, {box: [3]}], {box: [3]}],
  ['an empty value over a full one', [{box: {flex: 1}}, {box: undefined}], {box: undefined}],
])('merges %s', (_, [first, ...rest], merged) => {
  const before = structuredClone(first);
  expect(mergeAll(first, ...rest)).toStrictEqual(merged);
  expect(first).toStrictEqual(before);
});

it('skips undefined', () => {
  expect(mergeAll({flex: 1}, undefined, {flex: 2})).toEqual({flex: 2});
});
