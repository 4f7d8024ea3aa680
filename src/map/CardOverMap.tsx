import type {ReactNode} from 'react';
import Animated, {FadeInDown, FadeOutDown} from 'react-native-reanimated';
import {CloseButton} from '@/ui/buttons/CloseButton';

type Props = {onClose: () => void; children: ReactNode};

/** Lies over the bottom of a map. Beside the card, the map can still be touched. */
export const CardOverMap = ({onClose, children}: Props) => (
  <Animated.View
    entering={FadeInDown.duration(200)}
    exiting={FadeOutDown.duration(200)}
    className="absolute inset-x-0 bottom-0 gap-4 px-3 pb-[18px]"
    pointerEvents="box-none"
  >
    <CloseButton size="sm" className="mr-1" onPress={onClose} />
    {children}
  </Animated.View>
);
