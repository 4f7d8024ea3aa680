import {createActions, type ActionOf} from '@/core/store/actions';
import {createDraftReducer, getSlice, type RootState} from '@/core/store/draftReducer';
import {getPropSelector} from '@/core/store/selectors';
import type {MapRegion} from '@/map/mapState';
import {getBoundingBoxFilter} from './data/boundingBoxFilter';
import type {FilterSet} from './filters';

/** Each screen stores its filters under its own key. They are lost when the app closes. */
export const GLOBAL_FILTER = 'globalFilters';
/** @unused */
export const BOUNDING_BOX_FILTER = 'boundingBoxFilter';
export const JOURNEY_FILTER = 'journeyFilters';
export const ROUTEPLANNER_FILTER = 'routeplannerFilters';

export const Actions = createActions('filters', {
  setFilters: (key: string, filters: FilterSet) => ({key, filters}),
  /** Without a region, the filter is removed. */
  updateFiltersRegion: (key: string, region?: MapRegion) => ({key, region}),
});

type FilterSets = Record<string, FilterSet>;
type Props = {key: string};

export const reducer = createDraftReducer<FilterSets>(
  'filters',
  {
    [String(Actions.setFilters)]: (state, {key, filters}: ActionOf<typeof Actions.setFilters>) => ({
      ...state,
      [key]: filters,
    }),
    [String(Actions.updateFiltersRegion)]: (
      state,
      {key, region}: ActionOf<typeof Actions.updateFiltersRegion>,
    ) => ({...state, [key]: region ? [getBoundingBoxFilter(region)] : noFilters}),
  },
  {},
);

/** A constant, so that screens without filters don't re-render. */
const noFilters: FilterSet = [];

const getState = getSlice(reducer);
const getScreenKey = getPropSelector<string | undefined>('key');
const getScreenFilters = (state: RootState, props: Props) =>
  getState(state)[getScreenKey(state, props) ?? ''] ?? noFilters;

export const Selectors = {
  getState,
  getScreenKey,
  getScreenFilters,
  getRegionFilters: getScreenFilters,
};
