import type {ComponentProps} from 'react';
import {Pressable, useWindowDimensions} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {MapContainer} from '@/map/MapContainer';
import {MapMode} from '@/map/mapState';
import {RoutesWaypointsView} from '../map/RoutesWaypointsView';

type Props = Pick<ComponentProps<typeof MapContainer>, 'edgePadding'> & {
  /** Encoded lines, one for each day. */
  polylines?: readonly string[];
  onPress: () => void;
};

/** The small map at the top of a page. It shows the markers of the page's `MapProvider`. */
export function RouteMapCard({edgePadding, polylines, onPress}: Props) {
  const {formatMessage} = useIntl();
  const {width} = useWindowDimensions();
  return (
    <Pressable
      role="button"
      aria-label={formatMessage('app.search.viewmode.option.map')}
      className="active:opacity-70"
      onPress={onPress}
    >
      <MapContainer
        touchDisabled
        width={width - 24}
        height={320}
        edgePadding={edgePadding}
        mapMode={MapMode.ROUTE}
      >
        <RoutesWaypointsView polylines={polylines} />
      </MapContainer>
    </Pressable>
  );
}
