import {act, renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {createActionDomain, type ActionOf} from './actions';
import {createRootReducer, createStore} from './createStore';
import {createDraftReducer, getSlice, type RootState} from './draftReducer';
import {useBoundDispatch, useSelector, useSelectorWithProps} from './hooks';

type Place = {name: string};
const rename = createActionDomain('places')('rename', (id: string, name: string) => ({id, name}));
const places = createDraftReducer<Record<string, Place>>(
  'places',
  {
    [String(rename)]: (draft, {id, name}: ActionOf<typeof rename>) => {
      draft[id].name = name;
    },
  },
  {a: {name: 'Delft'}, b: {name: 'Gouda'}, c: {name: 'Breda'}},
);
const getPlace = (state: RootState, {id}: {id: string}) => getSlice(places)(state)[id];

const render = <Result, Props>(hook: (props: Props) => Result, initialProps: Props) => {
  const {store} = createStore({reducer: createRootReducer({places})});
  const wrapper = ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  return {...renderHook(hook, {initialProps, wrapper}), dispatch: store.dispatch};
};

it('renders again only when an element of a selected list changes', () => {
  let renders = 0;
  const {result, dispatch} = render(() => {
    renders++;
    return useSelector((state) => ['a', 'b'].map((id) => getPlace(state, {id})));
  }, undefined);
  act(() => void dispatch(rename('c', 'Tilburg')));
  expect(renders).toBe(1);
  act(() => void dispatch(rename('b', 'Leiden')));
  expect(renders).toBe(2);
  expect(result.current).toEqual([{name: 'Delft'}, {name: 'Leiden'}]);
});

it('selects with new props only when a dependency changes', () => {
  const {result, rerender} = render(
    ({id}) => [useSelectorWithProps(getPlace, {id}, [id]), useSelectorWithProps(getPlace, {id})],
    {id: 'a'},
  );
  rerender({id: 'b'});
  expect(result.current).toEqual([{name: 'Gouda'}, {name: 'Delft'}]);
});

it('gives the same bound dispatch at every render', () => {
  const {result, rerender} = render(() => useBoundDispatch(rename), undefined);
  const first = result.current;
  rerender(undefined);
  expect(result.current).toBe(first);
  expect(first('a', 'Delft')).toEqual(rename('a', 'Delft'));
});
