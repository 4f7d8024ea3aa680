import type {ReactNode} from 'react';
import {View} from 'react-native';
import Animated, {FadeIn, ReduceMotion} from 'react-native-reanimated';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Icon, type IconName} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

type Props = {
  icon: IconName;
  /** Small in the history, roomy among results. */
  variant?: 'default' | 'small';
  onPress: () => void;
  children: ReactNode;
};

/** The frame of every row of the search screen. */
export const SearchSuggestion = ({icon, variant = 'default', onPress, children}: Props) => (
  <Animated.View entering={fadeIn}>
    <Touchable
      className={cn(
        'flex-row items-center gap-3 px-4 web:-outline-offset-2',
        variant === 'small' ? 'min-h-14 py-1.5' : 'min-h-16 py-2.5',
      )}
      onPress={onPress}
    >
      <View className="size-11 items-center justify-center rounded-xl bg-neutral96">
        <Icon name={icon} size={24} fill={colors.neutral20} />
      </View>
      <View className="flex-1">{children}</View>
    </Touchable>
  </Animated.View>
);

// A fade isn't a motion, so it also plays when the system is set to reduce motion.
const fadeIn = FadeIn.duration(200).reduceMotion(ReduceMotion.Never);
