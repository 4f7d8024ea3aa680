import {useMemo} from 'react';
import {useHeld} from '@/core/hooks/useHeld';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {MapShapes} from '@/platform/map';
import type {MarkerItem} from '../mapState';
import {SelectedPins} from './SelectedPins';
import {siteLayers, toFeatures} from './siteStyle';
import type {Bubble, MarkerHandlers, PinPress} from './types';

type Props = MarkerHandlers & {pins: readonly MarkerItem[]; bubbles: readonly Bubble[]};

/** However many there are, the map draws them by itself; only those that are selected are components. */
export function SiteLayers({pins, bubbles, onPinPress, onClusterPress}: Props) {
  const {formatMessage} = useIntl();
  const features = useMemo(
    () => toFeatures(pins, bubbles, formatMessage),
    [pins, bubbles, formatMessage],
  );
  // The same sites come again with every answer, and the map would place all of them anew.
  const data = useHeld(features, [useMemo(() => JSON.stringify(features), [features])]);
  const press = useStableCallback(({geometry, properties}: GeoJSON.Feature) => {
    const [longitude, latitude] = (geometry as GeoJSON.Point).coordinates;
    const {id, type, count} = properties as PinPress & {count?: number};
    if (count === undefined) onPinPress({id, latitude, longitude, type});
    else onClusterPress?.({id, latitude, longitude, count});
  });
  return (
    <>
      {/* An empty source would keep a new map busy while its first tiles wait. */}
      {data.features.length > 0 && (
        <MapShapes id="sites" data={data} layers={siteLayers} onPress={press} />
      )}
      <SelectedPins pins={pins} onPinPress={onPinPress} />
    </>
  );
}
