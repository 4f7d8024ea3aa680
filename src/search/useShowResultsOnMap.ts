import {useEffect} from 'react';
import {useFavorites} from '@/locations/favourites/useFavorites';
import {useMapStore} from '@/map/MapContext';
import type {MapSearchResults} from './useSearchResultsMap';

/** Puts the results on the map. The old pins stay until the next response. */
export function useShowResultsOnMap(results: MapSearchResults | undefined) {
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
