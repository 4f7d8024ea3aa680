import {useRef, useState} from 'react';
import {View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {useSharedValue} from 'react-native-reanimated';

export type Range = readonly [low: number, high: number];

type Props = {
  min: number;
  max: number;
  value: Range;
  /** What screen readers call the thumbs. */
  labels: readonly [low: string, high: string];
  /** While a thumb moves. */
  onMove: (value: Range) => void;
  /** When a thumb is let go, a key is released, or a screen reader has moved one. */
  onDone: (value: Range) => void;
};

/** Two thumbs in steps of 1. They may meet but never pass each other. */
export function RangeSlider({min, max, value, labels, onMove, onDone}: Props) {
  const [width, setWidth] = useState(0);
  const start = useSharedValue(0);
  const isKeyMoving = useRef(false);
  const track = Math.max(1, width - THUMB_SIZE);
  // Links can contain values outside the range.
  const clamp = (number: number) => Math.min(max, Math.max(min, number));
  const left = (number: number) => ((clamp(number) - min) / (max - min)) * track;

  const renderThumb = (side: 0 | 1) => {
    const moveTo = (newValue: number): Range => {
      const number = Math.round(clamp(newValue));
      return side ? [value[0], Math.max(value[0], number)] : [Math.min(value[1], number), value[1]];
    };
    /** Undefined if the thumb can't move any further. */
    const step = (by: number) => {
      const next = moveTo(value[side] + by);
      return next[side] === value[side] ? undefined : next;
    };
    const getDraggedRange = (distance: number) =>
      moveTo(start.get() + (distance / track) * (max - min));
    const drag = Gesture.Pan()
      .runOnJS(true)
      .activeOffsetX([-3, 3])
      .failOffsetY([-12, 12])
      .hitSlop(8)
      .onStart(() => start.set(value[side]))
      .onUpdate(({translationX}) => onMove(getDraggedRange(translationX)))
      .onEnd(({translationX}) => onDone(getDraggedRange(translationX)));
    const keyboard: object = {
      onKeyDown: (event: KeyboardEvent) => {
        const by = STEPS[event.key];
        if (!by) return;
        // Otherwise the page would scroll.
        event.preventDefault();
        const next = step(by);
        if (!next) return;
        isKeyMoving.current = true;
        onMove(next);
      },
      onKeyUp: () => {
        if (isKeyMoving.current) onDone(value);
        isKeyMoving.current = false;
      },
    };
    return (
      <GestureDetector key={side} gesture={drag} touchAction="pan-y">
        <View
          accessible
          tabIndex={0}
          // With the role "slider", VoiceOver can't move the thumb, and reads percentages.
          accessibilityRole="adjustable"
          aria-valuetext={String(value[side])}
          aria-label={labels[side]}
          aria-valuemin={side ? value[0] : min}
          aria-valuemax={side ? max : value[1]}
          aria-valuenow={value[side]}
          accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
          onAccessibilityAction={({nativeEvent}) => {
            const next = step(nativeEvent.actionName === 'increment' ? 1 : -1);
            if (next) onDone(next);
          }}
          {...keyboard}
          // With both thumbs at the upper end only the low one can still move: it lies on top.
          style={{left: left(value[side]), zIndex: !side && value[0] > min ? 1 : 0}}
          className="absolute size-7 cursor-pointer rounded-full border-2 border-brand-tr-green-a11y bg-white tr-shadow-xs"
        />
      </GestureDetector>
    );
  };

  return (
    <View
      className="h-7 justify-center"
      onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
    >
      <View className="mx-3.5 h-1 rounded-full bg-ui-outline" />
      {width > 0 && (
        <>
          <View
            style={{left: left(value[0]) + THUMB_SIZE / 2, width: left(value[1]) - left(value[0])}}
            className="absolute h-1 bg-brand-tr-green-a11y"
          />
          {renderThumb(0)}
          {renderThumb(1)}
        </>
      )}
    </View>
  );
}

const THUMB_SIZE = 28;

const STEPS: Partial<Record<string, number>> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  PageDown: -10,
  PageUp: 10,
  Home: -Infinity,
  End: Infinity,
};
