import type {ScreenTable} from '@/core/navigation/screenTable';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {FilterStackNavigator} from './filterScreen/FilterStackNavigator';
import {RootFiltersPage} from './filterScreen/RootFiltersPage';
import {RootSavedFiltersPage} from './filterScreen/RootSavedFiltersPage';

/** Open them through `NAVIGATORS.filters` with the screen `SCREENS.filter`. */
export const filterScreens: ScreenTable = {
  [NAVIGATORS.filters]: FilterStackNavigator,
  [SCREENS.filter]: RootFiltersPage,
  [SCREENS.savedFilters]: RootSavedFiltersPage,
};
