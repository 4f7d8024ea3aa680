import {useState} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {useAnimatedStyle, useSharedValue, withSpring} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {Image} from '@/platform/media';
import {toImageSource, type PictureSource} from './Picture';
import {useLoadFailure} from './useLoadFailure';

type Props = {
  source?: PictureSource;
  className?: string;
  style?: StyleProp<ViewStyle>;
  label?: string;
  /** While the picture is zoomed, a finger moves it. The pager around it must not scroll then. */
  onZoomChange?: (isZoomed: boolean) => void;
};

/** Pinch or double tap to zoom, drag to move. A picture made smaller than normal springs back. */
export function ZoomableImage({source, className, style, label, onZoomChange}: Props) {
  const [isZoomed, setIsZoomed] = useState(false);
  const [hasFailed, onError] = useLoadFailure(source);
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);

  const changeZoom = (zoomed: boolean) => {
    setIsZoomed(zoomed);
    onZoomChange?.(zoomed);
  };
  const reset = () => {
    'worklet';
    scale.set(withSpring(1));
    x.set(withSpring(0));
    y.set(withSpring(0));
    scheduleOnRN(changeZoom, false);
  };
  const pinch = Gesture.Pinch()
    .onStart(() => scheduleOnRN(changeZoom, true))
    .onUpdate((event) => scale.set(event.scale))
    .onEnd(() => {
      if (scale.get() < MIN_ZOOM) reset();
    });
  const pan = Gesture.Pan()
    .enabled(isZoomed)
    .maxPointers(1)
    .shouldCancelWhenOutside(true)
    .onUpdate((event) => {
      x.set(event.translationX);
      y.set(event.translationY);
    });
  // The only way to zoom with a mouse.
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => {
      if (isZoomed) return reset();
      scale.set(withSpring(DOUBLE_TAP_ZOOM));
      scheduleOnRN(changeZoom, true);
    });

  const zoom = useAnimatedStyle(() => ({
    transform: [{scale: scale.get()}, {translateX: x.get()}, {translateY: y.get()}],
  }));
  return (
    <GestureDetector
      gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}
      touchAction={isZoomed ? 'none' : 'pan-x'}
    >
      <Animated.View className={className} style={[clipped, style]}>
        <Animated.View style={[full, zoom]}>
          {!hasFailed && (
            <Image
              source={toImageSource(source)}
              contentFit="contain"
              priority="high"
              accessible={!!label}
              accessibilityLabel={label ?? ''}
              draggable={false}
              onError={onError}
              style={full}
            />
          )}
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

/** Below this zoom, a picture looks normal but would still lock the pager, so it is reset. */
const MIN_ZOOM = 1.02;
const DOUBLE_TAP_ZOOM = 2.5;

const clipped = {overflow: 'hidden'} as const;
const full = {width: '100%', height: '100%'} as const;
