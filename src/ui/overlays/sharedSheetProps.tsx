import {View} from 'react-native';
import type Sheet from '@gorhom/bottom-sheet';
import type {BottomSheetBackgroundProps} from '@gorhom/bottom-sheet';
import type {ComponentProps} from 'react';
import {Easing} from 'react-native-reanimated';

export const sheetAnimation = {duration: 200, easing: Easing.out(Easing.quad)};

const Background = ({style}: BottomSheetBackgroundProps) => (
  <View className="rounded-t-3xl bg-white tr-shadow" style={style} />
);

/** What all sheets share. */
export const sharedSheetProps = {
  backgroundComponent: Background,
  // By default, the whole sheet is a single slider for screen readers.
  accessible: false,
  accessibilityRole: null,
  accessibilityLabel: null,
  // Horizontal drags are left to the content, such as a calendar or a slider.
  activeOffsetY: [-10, 10],
  failOffsetX: [-10, 10],
} satisfies Partial<ComponentProps<typeof Sheet>>;
