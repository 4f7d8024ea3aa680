import {memo, useMemo, useState, type ReactNode, type Ref} from 'react';
import {useWindowDimensions, View} from 'react-native';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {ZOOM_LEVEL} from '@/core/zoomLevels';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocale} from '@/i18n/useLocale';
import {MapTiles, MapView as PlatformMap} from '@/platform/map';
import type {MapHandle, Region} from '@/platform/map/types';
import {RetryNotice} from '@/ui/RetryNotice';
import {toCamera, toCoordinate, toMapRegion, toStyleZoom, toZoomLevel} from './camera';
import {getScreenCentre, USER_ZOOM_LEVEL} from '../geometry';
import {useMapStore} from '../MapContext';
import {MAP_BACKGROUND_COLOR, MapStyle, type Coordinate, type EdgePadding} from '../mapState';
import {BACKGROUND_LAYER, getMapStyle} from './mapStyles';
import {images} from '../markers/images';
import {OfflineMarkers} from '../markers/OfflineMarkers';
import {OnlineMarkers} from '../markers/OnlineMarkers';
import type {MarkerHandlers} from '../markers/types';
import {useUserPosition} from '../position';
import {UserPosition} from './UserPosition';

type Props = MarkerHandlers & {
  width: number;
  height: number;
  edgePadding: EdgePadding;
  touchDisabled: boolean;
  mapStyle: MapStyle;
  offlineTileUrls?: readonly string[];
  onReady: () => void;
  onDeselect: () => void;
  onLongPress: (at: Coordinate) => void;
  onPanDrag: () => void;
  children?: ReactNode;
  ref: Ref<MapHandle>;
};

/** Zoom levels for the online base map, and for the tiles of downloaded countries. */
const zoomSettings = {
  online: {minZoom: 4, maxZoom: 20, defaultZoom: ZOOM_LEVEL.country},
  offline: {minZoom: 6, maxZoom: 12, defaultZoom: 11},
};
type ZoomSettings = (typeof zoomSettings)[keyof typeof zoomSettings];

const DEFAULT_CENTRE = {latitude: 49.901113110961745, longitude: 5.120176412165165};

/** Draws the map with its pins, and reports what it shows. */
export const MapView = memo(
  ({
    width,
    height,
    edgePadding,
    touchDisabled,
    mapStyle,
    offlineTileUrls,
    onReady,
    onDeselect,
    onLongPress,
    onPanDrag,
    onPinPress,
    onClusterPress,
    children,
    ref,
  }: Props) => {
    const {locale} = useLocale();
    const {formatMessage} = useIntl();
    const isOffline = useIsOffline();
    const tileSource = offlineTileUrls ? 'offline' : 'online';
    const zoom = zoomSettings[tileSource];
    const radius = useWindowDimensions().width / 5;
    const base = offlineTileUrls ? MapStyle.NONE : mapStyle;
    const style = useMemo(() => getMapStyle(base, locale), [base, locale]);
    const [attempt, setAttempt] = useState(0);
    // Style and zoom limits can't change after the mount, so a change needs a new key.
    const key = [base, tileSource, locale, attempt].join('-');
    const [failedKey, setFailedKey] = useState<string>();
    const handlers = {onPinPress, onClusterPress};
    return (
      <View
        style={{width, height, backgroundColor: MAP_BACKGROUND_COLOR}}
        className="overflow-hidden"
      >
        <PlatformMap
          key={key}
          ref={ref}
          style={style}
          initial={useInitialCamera(zoom)}
          minZoom={toStyleZoom(zoom.minZoom)}
          maxZoom={toStyleZoom(zoom.maxZoom)}
          padding={edgePadding}
          images={images}
          disableGestures={touchDisabled}
          label={formatMessage('app.search.viewmode.option.map')}
          // On phones, a map ignores requests in its first moments.
          onReady={() => setTimeout(onReady, 100)}
          onFail={() => setFailedKey(key)}
          onRegionChange={useRegionHandler()}
          onMoveStart={onPanDrag}
          onPress={onDeselect}
          onLongPress={(at) => onLongPress(toCoordinate(at))}
        >
          {offlineTileUrls?.map((url) => (
            <MapTiles key={url} id={url} url={url} above={BACKGROUND_LAYER} />
          ))}
          {isOffline ? (
            <OfflineMarkers {...zoom} {...{width, height, radius}} {...handlers} />
          ) : (
            <OnlineMarkers {...handlers} />
          )}
          <UserPosition />
          {children}
        </PlatformMap>
        {failedKey === key && (
          <RetryNotice padding={edgePadding} onRetry={() => setAttempt(attempt + 1)} />
        )}
      </View>
    );
  },
);

/** Opens at the screen's previous region, around the traveller, or in a default area. */
function useInitialCamera({defaultZoom}: ZoomSettings) {
  const {position} = useUserPosition();
  // Needed only when a map mounts, so it is read without a subscription.
  const {region, zoomLevel} = useMapStore().getState();
  if (region) return toCamera(getScreenCentre(region), zoomLevel ?? USER_ZOOM_LEVEL);
  return position ? toCamera(position, USER_ZOOM_LEVEL) : toCamera(DEFAULT_CENTRE, defaultZoom);
}

function useRegionHandler() {
  const store = useMapStore();
  return (region: Region) =>
    store.setState({region: toMapRegion(region), zoomLevel: toZoomLevel(region.zoom)});
}
