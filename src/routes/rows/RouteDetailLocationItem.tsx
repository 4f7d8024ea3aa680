import {Pressable} from 'react-native';
import type {LatLon} from '@/api/apiV1/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {distanceBetween} from '@/locations/places/distanceBetween';
import {formatDistanceToKm} from '@/locations/places/formatDistanceToKm';
import {useGeolocationSubtitle} from '@/locations/places/usePlaceSubtitle';
import {useUserLocationPermission, useUserPosition} from '@/map/position';
import {Permissions} from '@/map/positionSlice';
import {AreaTeaser} from './AreaTeaser';

type Props = {
  id?: number;
  name?: string;
  thumbnailUrl?: string;
  location?: LatLon;
};

/** The place where a route or a day begins or ends, and how far away it is. */
export function RouteDetailLocationItem({id, name, thumbnailUrl, location}: Props) {
  const [subtitle] = useGeolocationSubtitle(id);
  const distance = useDistance(location);
  return (
    <Pressable focusable={false} className="active:opacity-70">
      <AreaTeaser
        direction="horizontal"
        title={name}
        subtitle={subtitle}
        thumbnailUrl={thumbnailUrl}
        meta={distance}
      />
    </Pressable>
  );
}

/**
 * The distance from the traveller. Without the location permission, it is "?", because the last
 * known position may be outdated.
 */
function useDistance(location?: LatLon) {
  const {formatMessage} = useIntl();
  const {position} = useUserPosition();
  const {permission} = useUserLocationPermission();
  if (!location || !position) return undefined;
  const here = {lat: position.latitude, lon: position.longitude};
  const distance =
    permission === Permissions.GRANTED
      ? formatDistanceToKm(distanceBetween(here, location), 1)
      : '?';
  return formatMessage('poi.location-teaser.km.label', {distance});
}
