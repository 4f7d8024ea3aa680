import {
  createElement,
  StrictMode,
  Suspense,
  use,
  useLayoutEffect,
  type PropsWithChildren,
} from 'react';
import {act, render, renderHook} from '@testing-library/react-native';
import {useRequestState} from './useRequestState';
import {useResettableReducer} from './useResettableReducer';
import {useStableCallback} from './useStableCallback';

it('useRequestState clears the error when loading starts again, and its setters are stable', () => {
  const {result} = renderHook(() => useRequestState(true));
  const [, , setters] = result.current;
  expect(result.current).toEqual([true, undefined, setters]);
  act(() => setters.doSetError('offline'));
  expect(result.current).toEqual([false, 'offline', setters]);
  act(() => setters.doSetLoading(true));
  expect(result.current).toEqual([true, undefined, setters]);
  expect(result.current[2]).toBe(setters);
});

it('useStableCallback is stable and calls the callback from the last change of its dependencies', () => {
  const {result, rerender} = renderHook(
    ({text, version}: {text: string; version: number}) => useStableCallback(() => text, [version]),
    {initialProps: {text: 'first', version: 1}},
  );
  const callback = result.current;
  rerender({text: 'second', version: 1});
  expect(callback()).toBe('first');
  rerender({text: 'third', version: 2});
  expect(callback()).toBe('third');
  expect(result.current).toBe(callback);
});

it('useStableCallback is up to date in the effects of children', () => {
  const texts: string[] = [];
  const Child = ({getText}: {getText: () => string}) => {
    useLayoutEffect(() => void texts.push(getText()));
    return null;
  };
  const Parent = ({text}: {text: string}) =>
    createElement(Child, {getText: useStableCallback(() => text)});
  render(createElement(Parent, {text: 'first'})).rerender(createElement(Parent, {text: 'second'}));
  expect(texts).toEqual(['first', 'second']);
});

it('useStableCallback ignores a render that React discards', async () => {
  const wrapper = ({children}: PropsWithChildren) =>
    createElement(Suspense, {fallback: null}, children);
  const never = new Promise(() => {});
  const {result, rerender} = renderHook(
    ({text}: {text: string}) => {
      const callback = useStableCallback(() => text);
      if (text === 'discarded') use(never);
      return callback;
    },
    {initialProps: {text: 'shown'}, wrapper},
  );
  await act(async () => rerender({text: 'discarded'}));
  expect(result.current()).toBe('shown');
});

it('useResettableReducer updates its state, and resets it when a dependency changes', () => {
  const {result, rerender} = renderHook(
    ({list, names}: {list: number; names: string[]}) =>
      useResettableReducer(
        (draft: string[], name: string) => {
          if (!draft.includes(name)) draft.push(name);
        },
        names,
        [list],
      ),
    {initialProps: {list: 1, names: ['Delft']}, wrapper: StrictMode},
  );
  const [, add] = result.current;
  act(() => {
    add('Gouda');
    add('Breda');
  });
  expect(result.current).toEqual([['Delft', 'Gouda', 'Breda'], add]);

  const [before] = result.current;
  act(() => add('Gouda'));
  expect(result.current[0]).toBe(before);

  rerender({list: 1, names: ['Leiden']});
  expect(result.current[0]).toHaveLength(3);
  rerender({list: 2, names: ['Leiden']});
  expect(result.current[0]).toEqual(['Leiden']);
  act(() => add('Gouda'));
  expect(result.current).toEqual([['Leiden', 'Gouda'], add]);
  expect(result.current[1]).toBe(add);
});
