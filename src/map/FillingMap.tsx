import {useState} from 'react';
import {View} from 'react-native';
import {MapContainer, type MapContainerProps} from './MapContainer';

/** A map as large as the place that its parent leaves for it. */
export function FillingMap(props: Omit<MapContainerProps, 'width' | 'height'>) {
  const [size, setSize] = useState<{width: number; height: number}>();
  return (
    <View
      className="flex-1"
      // While another screen covers it, a browser measures the place as nothing.
      onLayout={({nativeEvent: {layout}}) => layout.height && setSize(layout)}
    >
      {size && <MapContainer {...props} width={size.width} height={size.height} />}
    </View>
  );
}
