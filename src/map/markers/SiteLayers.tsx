import {useMemo} from 'react';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {MapShapes} from '@/platform/map';
import type {MarkerItem} from '../mapState';
import {SelectedPins} from './SelectedPins';
import {siteLayers, toFeatures} from './siteStyle';
import type {Bubble, MarkerHandlers, PinPress} from './types';

type Props = MarkerHandlers & {pins: readonly MarkerItem[]; bubbles: readonly Bubble[]};

/** The map itself draws pins and clusters, however many. Only selected pins are components. */
export function SiteLayers({pins, bubbles, onPinPress, onClusterPress}: Props) {
  const {formatMessage} = useIntl();
  const text = useMemo(
    () => JSON.stringify(toFeatures(pins, bubbles, formatMessage)),
    [pins, bubbles, formatMessage],
  );
  // Responses repeat the same sites. For an equal new object the map would lay them all out again.
  const data = useMemo(() => JSON.parse(text) as GeoJSON.FeatureCollection, [text]);
  const press = useStableCallback(({geometry, properties}: GeoJSON.Feature) => {
    const [longitude, latitude] = (geometry as GeoJSON.Point).coordinates;
    const {id, type, count} = properties as PinPress & {count?: number};
    if (count === undefined) onPinPress({id, latitude, longitude, type});
    else onClusterPress?.({id, latitude, longitude, count});
  });
  return (
    <>
      {/* An empty source would delay the first tiles of a new map. */}
      {data.features.length > 0 && (
        <MapShapes id="sites" data={data} layers={siteLayers} onPress={press} />
      )}
      <SelectedPins pins={pins} onPinPress={onPinPress} />
    </>
  );
}
