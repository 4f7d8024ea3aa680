import {useEffect} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IS_IOS} from '@/core/platformFlags';
import {useFavorites} from '@/favourites/useFavorites';
import {useMapRegion, useMapStore} from '@/map/MapContext';
import {GLOBAL_FILTER} from '../filtersSlice';
import {useNoResultsText} from '../results/useNoResultsText';
import {useFilters} from '../useFilters';
import {useSearchResultsMap, type MapSearchResults} from '../useSearchResultsMap';
import {NoResults} from './NoResults';

/** Puts what the search finds onto the map, and says so when that is nothing. */
export function ResultPins({isMap}: {isMap: boolean}) {
  const message = useNoResultsText();
  const {top} = useSafeAreaInsets();
  const {region} = useMapRegion();
  const {filters} = useFilters(GLOBAL_FILTER);
  const {results} = useSearchResultsMap(region, filters);
  useShownResults(results);
  const isEmpty = results && !results.markers?.length && !results.clusters?.length;
  return (
    isMap &&
    isEmpty && (
      <View className="absolute inset-x-0" style={{top: top + (IS_IOS ? 126 : 136)}}>
        <NoResults message={message} />
      </View>
    )
  );
}

/** What is on the map stays until the next answer. */
function useShownResults(results: MapSearchResults | undefined) {
  const map = useMapStore();
  const {favorites, isFavorite} = useFavorites();
  useEffect(() => {
    const {setMarkers, setClusters} = map.getState();
    if (results?.markers) {
      setMarkers(
        results.markers
          // Without a position the service sends 0.
          .filter(({location: {lat, lon}}) => lat && lon)
          .map(({id, type, location, subscriptionLevel, sitecode}) => ({
            id,
            type,
            latitude: location.lat,
            longitude: location.lon,
            subscriptionLevel,
            isFavorite: Boolean(favorites?.length && sitecode && isFavorite(String(sitecode))),
          })),
      );
    }
    if (results?.clusters) setClusters(results.clusters);
  }, [results, favorites, isFavorite, map]);
}
