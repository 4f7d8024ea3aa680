import {useState} from 'react';
import {View} from 'react-native';
import {NetworkMode} from '@/core/network/networkSlice';
import {useIsOffline, useUpdateNetworkMode} from '@/core/network/useNetworkInfo';
import {MapContainer} from '@/map/MapContainer';
import {MapProvider, useMapStore} from '@/map/MapContext';
import {MapStyle} from '@/map/mapState';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {createTestSites} from './createTestSites';
import {Chip} from './parts';

/** A map to test large numbers of pins. Offline, it groups them into clusters. */
export const MapScreen = () => (
  <MapProvider>
    <MapWithChoices />
  </MapProvider>
);

function MapWithChoices() {
  const [height, setHeight] = useState<number>();
  return (
    <View className="flex-1" onLayout={({nativeEvent: {layout}}) => setHeight(layout.height)}>
      {height && <MapContainer height={height} edgePadding={edgePadding} />}
      <Choices />
    </View>
  );
}

const edgePadding = {top: 120, right: 16, bottom: 20, left: 16};

function Choices() {
  const map = useMapStore();
  const isOffline = useIsOffline();
  const updateMode = useUpdateNetworkMode();
  return (
    <View
      className="absolute inset-x-2 top-2 flex-row flex-wrap gap-2"
      style={pointerEventsBoxNone}
    >
      {[0, 300, 10_000].map((count) => (
        <Chip key={count} onPress={() => map.setState({markers: createTestSites(count)})}>
          {`${count} sites`}
        </Chip>
      ))}
      <Chip
        isChosen={isOffline}
        onPress={() => updateMode(isOffline ? NetworkMode.ONLINE : NetworkMode.OFFLINE)}
      >
        Offline
      </Chip>
      {Object.values(MapStyle).map((mapStyle) => (
        <Chip key={mapStyle} onPress={() => map.setState({mapStyle})}>
          {mapStyle}
        </Chip>
      ))}
    </View>
  );
}
