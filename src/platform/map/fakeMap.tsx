import {useEffect, useImperativeHandle, useRef, type ComponentType} from 'react';
import {Pressable, View} from 'react-native';
import type {MapHandle, MapPinProps, MapShapesProps, MapViewProps, Region} from './types';

/** The `ref` of each map in tests. */
export const camera: jest.Mocked<MapHandle> = {moveTo: jest.fn(), fitBounds: jest.fn()};

export const prepareMap = jest.fn();

/** Draws nothing, is ready at once, and reports a region of one degree around its first centre. */
export function MapView({ref, children, ...props}: MapViewProps) {
  const newest = useRef(props);
  useImperativeHandle(ref, () => camera, []);
  useEffect(() => {
    const {initial, onRegionChange, onReady} = newest.current;
    onRegionChange?.(regionAround(initial));
    onReady?.();
  }, []);
  return (
    <FakeMap testID="map" {...props}>
      {children}
    </FakeMap>
  );
}

/** Tests reach the handlers through `fireEvent(screen.getByTestId('map'), 'press', [5, 50])`. */
const FakeMap = View as unknown as ComponentType<MapViewProps & {testID: string}>;

export const regionAround = ({center, zoom}: MapViewProps['initial']): Region => {
  const [longitude, latitude] = center;
  const bounds: Region['bounds'] = [
    longitude - 0.5,
    latitude - 0.5,
    longitude + 0.5,
    latitude + 0.5,
  ];
  return {center, zoom, bounds};
};

/** Each of them can be pressed by its id. */
export const MapShapes = ({id, data, onPress}: MapShapesProps) => (
  <View testID={id}>
    {'features' in data &&
      data.features.map((feature, index) => (
        <Pressable
          key={index}
          testID={String(feature.properties?.id)}
          onPress={() => onPress?.(feature)}
        />
      ))}
  </View>
);

export const MapTiles = 'MapTiles';

export const MapPin = ({id, children, onPress}: MapPinProps) => (
  <Pressable testID={`pin ${id}`} onPress={onPress}>
    {children}
  </Pressable>
);
