import {act, renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {FiltersProvider, useFiltersOnChange, useFiltersValue} from './FiltersProvider';
import type {FilterSet} from './filters';
import {GLOBAL_FILTER, JOURNEY_FILTER, reducer} from './filtersSlice';
import {useFilters, useRegionFilters} from './useFilters';

const camping = {field: 'filters.poiType', value: 'camping'};

const render = <Result,>(hook: () => Result) => {
  const {store} = createStore({reducer: createRootReducer({filters: reducer})});
  const wrapper = ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  return renderHook(hook, {wrapper}).result;
};

it('stores the filters of each screen separately, and can change those of another screen', () => {
  const screens = render(() => [useFilters(GLOBAL_FILTER), useFilters(JOURNEY_FILTER)]);
  act(() => screens.current[0].setFilters([camping]));
  expect(screens.current.map(({filters}) => filters)).toEqual([[camping], []]);
  act(() => screens.current[1].setFilters([], GLOBAL_FILTER));
  expect(screens.current.map(({filters}) => filters)).toEqual([[], []]);
});

it('stores the map region as a filter until it is cleared', () => {
  const region = render(() => useRegionFilters('map'));
  act(() =>
    region.current.updateFiltersRegion({
      latitude: 50,
      longitude: 5,
      latitudeDelta: 2,
      longitudeDelta: 4,
    }),
  );
  expect(region.current.regionFilters).toEqual([
    {field: 'boundingBox', value: {north: 51, west: 3, south: 49, east: 7}},
  ]);
  act(() => region.current.clearRegionFilters());
  expect(region.current.regionFilters).toEqual([]);
});

it('combines successive changes until the parent passes new filters', () => {
  const onChange = jest.fn<void, [FilterSet]>();
  let values: FilterSet = [];
  const {result, rerender} = renderHook(
    () => ({change: useFiltersOnChange(), water: useFiltersValue('filters.properties', 'water')}),
    {
      wrapper: ({children}: PropsWithChildren) => (
        <FiltersProvider values={values} onChange={onChange}>
          {children}
        </FiltersProvider>
      ),
    },
  );
  const {change} = result.current;
  change('filters.properties', true, 'checkbox', 'toilet');
  change('filters.properties', true, 'checkbox', 'water');
  const [[chosen]] = onChange.mock.calls.slice(-1);
  expect(chosen.map(({property}) => property)).toEqual(['toilet', 'water']);

  values = chosen;
  rerender({});
  expect(result.current).toEqual({change, water: true});
  values = [];
  rerender({});
  change('filters.rating', 3.5);
  expect(onChange).toHaveBeenLastCalledWith([{field: 'filters.rating', value: 3.5}]);
});
