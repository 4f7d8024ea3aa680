import {View} from 'react-native';
import Animated, {SlideInDown, SlideOutDown} from 'react-native-reanimated';
import {useSelectedMarker} from '@/map/MapContext';
import {useBackButton} from '@/platform/backButton';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {SightRow} from '../rows/SightRow';
import type {SightMarker} from './markers';

/** Shows the sight of the selected pin, over the bottom of a map. */
export function SightPreview({sights}: {sights: readonly SightMarker[]}) {
  const {selectedMarkerId, setSelectedMarkerId} = useSelectedMarker();
  const shown = sights.find(({id}) => id === selectedMarkerId);
  return shown ? <Preview {...shown} close={() => setSelectedMarkerId(undefined)} /> : null;
}

function Preview({id, sight, dayNumber, close}: SightMarker & {close: () => void}) {
  useBackButton(close);
  return (
    <Animated.View
      entering={SlideInDown.duration(200)}
      exiting={SlideOutDown.duration(200)}
      className="absolute inset-x-3 bottom-4 gap-4"
      pointerEvents="box-none"
    >
      <CloseButton size="sm" onPress={close} />
      <View className="rounded-[20px] bg-white p-2 tr-shadow">
        <SightRow key={id} sight={sight} dayNumber={dayNumber} />
      </View>
    </Animated.View>
  );
}
