import {useMemo} from 'react';
import {useIntl} from '@/i18n/IntlProvider';
import {useSearchPoiPreview} from '@/locations/cards/useSearchPoiPreview';
import {useMarkers} from '@/map/MapContext';
import type {Coordinate, MarkerId} from '@/map/mapState';
import {getCountryDisplayName} from './getCountryDisplayName';
import {useSearchOSMLocation} from '../data/useSearchOSMLocation';
import type {JourneyPick} from '../journeyParams';
import {toPlaceItem, toPointItem, toSiteItem} from './toItem';

type Picked = {
  markerId?: MarkerId;
  place?: JourneyPick;
  point?: Coordinate;
  name: string;
  /** Don't look up the town around the point, so that it can be added without waiting. */
  skipsLookup?: boolean;
};

/** Loads the missing data of a pick and turns it into a stop. */
export function usePickedItem(
  {markerId, place, point, name, skipsLookup = false}: Picked,
  {prefersCityOsmId}: {prefersCityOsmId?: boolean},
) {
  const {formatMessage} = useIntl();
  const {markers} = useMarkers();
  const site = useSearchPoiPreview({poiId: markerId ? String(markerId) : undefined});
  const lat = place ? place.location?.lat : point?.latitude;
  const lon = place ? place.location?.lon : point?.longitude;
  const {location, cityOsmId, isLoading} = useSearchOSMLocation({
    lat,
    lon,
    enabled: !markerId && !skipsLookup && Number.isFinite(lat) && Number.isFinite(lon),
  });
  const translations = location?.translations;
  const pin = markers.find(({id}) => id === markerId);
  const preview = site.location;

  const item = useMemo(() => {
    if (markerId) return preview && toSiteItem(preview, pin);
    const surroundings = {translations, cityOsmId};
    if (place) {
      const countryName = getCountryDisplayName(place.countryCode, formatMessage);
      return toPlaceItem(place, surroundings, {countryName, prefersCityOsmId});
    }
    return point && toPointItem(point, name, surroundings);
  }, [
    markerId,
    preview,
    pin,
    place,
    point,
    name,
    translations,
    cityOsmId,
    prefersCityOsmId,
    formatMessage,
  ]);
  return {
    item,
    isLoading: markerId ? site.isLoading : isLoading,
    cityAndRegion: location?.cityAndRegion,
    hasPin: !!pin,
  };
}
