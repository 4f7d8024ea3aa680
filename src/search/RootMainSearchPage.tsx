import {MapProvider} from '@/map/MapContext';
import {SearchContextProvider} from './SearchContext';
import {SearchPageContainer} from './tab/SearchPageContainer';

/** The search tab: where can you stay around here? */
export const RootMainSearchPage = () => (
  <MapProvider>
    <SearchContextProvider>
      <SearchPageContainer />
    </SearchContextProvider>
  </MapProvider>
);
