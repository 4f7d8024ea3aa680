import {useState} from 'react';
import {useIntl} from '@/i18n/IntlProvider';
import {getScreenCentre} from '@/map/geometry';
import {useMapStore} from '@/map/MapContext';
import {alert} from '@/platform/dialogs';
import {useReverseGeocodedPlace, type GeocodedPlace} from '@/search/useReverseGeocodedPlace';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';

/** Looks up the name of the place under the pin. */
export function usePlaceUnderPin(isForJourney: boolean) {
  const map = useMapStore();
  const {logEvent} = useAnalytics();
  const {formatMessage} = useIntl();
  const {reverseGeocode, isLoading} = useReverseGeocodedPlace();
  const [place, setPlace] = useState<GeocodedPlace>();
  const choose = async () => {
    const {region} = map.getState();
    if (!region) return;
    if (isForJourney) logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_SEARCH_SELECTTHISDESTINATION);
    try {
      const found = await reverseGeocode(getScreenCentre(region));
      if (found) setPlace(found);
    } catch {
      alert(
        formatMessage('general.label.error'),
        formatMessage('journeys.chooseOnMap.addressFailed'),
      );
    }
  };
  return {place, choose, clear: () => setPlace(undefined), isLoading};
}
