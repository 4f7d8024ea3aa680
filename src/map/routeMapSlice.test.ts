import {createRootReducer, createStore} from '@/core/store/createStore';
import {Actions, reducer} from './routeMapSlice';

it('stores the fields of a marker that routes need, with the type of its site', () => {
  const {store} = createStore({reducer: createRootReducer({map: reducer})});
  const marker = {id: 'sight-3', latitude: 52, longitude: 5, type: 'sight'};
  store.dispatch(Actions.setCurrentMarkers([marker, {...marker, id: 'poi-1', poiType: 'camping'}]));
  store.dispatch(Actions.focusOnCoordinates([marker]));
  expect(store.getState().map).toEqual({
    markers: [marker, {...marker, id: 'poi-1', type: 'camping'}],
    polylines: [],
  });
});
