import {useState} from 'react';
import {View} from 'react-native';
import {MapContainer, type MapContainerProps} from './MapContainer';

/** A map that fills the available space of its parent. */
export function FillingMap(props: Omit<MapContainerProps, 'width' | 'height'>) {
  const [size, setSize] = useState<{width: number; height: number}>();
  return (
    <View
      className="flex-1"
      // Browsers report a height of 0 while another screen covers this one.
      onLayout={({nativeEvent: {layout}}) => layout.height && setSize(layout)}
    >
      {size && <MapContainer {...props} width={size.width} height={size.height} />}
    </View>
  );
}
