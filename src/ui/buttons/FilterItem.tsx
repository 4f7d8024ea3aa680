import type {ReactNode} from 'react';
import {View} from 'react-native';
import {clsx} from 'clsx';
import {Text} from '../designSystem/Text';
import {Icon, type IconName} from '../Icon';
import {testProperties, type TestProps} from '../testProperties';
import {colors} from '../theme/palette';
import {Touchable} from './Touchable';

type Props = {
  /** Text, not a message id. */
  title?: string;
  /** Shown instead of the title. */
  renderLabel?: ReactNode;
  iconName?: IconName;
  /** Puts the icon after the label. */
  iconLeading?: boolean;
  isActive?: boolean;
  /** The dark chip that opens all filters, at the head of a row. */
  isNotMainBtn?: boolean;
  itemStyle?: string;
  onPress?: () => void;
  testProps?: TestProps;
};

/** A chip in a row of quick filters. */
export function FilterItem({
  title,
  renderLabel,
  iconName,
  iconLeading,
  isActive = false,
  isNotMainBtn = false,
  itemStyle,
  onPress,
  testProps,
}: Props) {
  // The dark chip opens a screen; the others are on or off.
  const isPressed = isNotMainBtn ? undefined : isActive;
  return (
    <Touchable
      {...(testProps && testProperties(testProps.id, testProps.disableAccessible))}
      aria-pressed={isPressed}
      accessibilityState={{selected: isPressed}}
      className={clsx(
        'min-h-[40px] items-center justify-center rounded-[32px] border-2 py-1 pr-[12px] pl-[12px]',
        itemStyle,
        getColorClasses(isActive, isNotMainBtn),
      )}
      onPress={onPress}
    >
      <View
        className={clsx(
          'flex-row items-center justify-center gap-1',
          iconLeading && 'flex-row-reverse',
        )}
      >
        {iconName && (
          <Icon name={iconName} size={16} fill={isNotMainBtn ? colors.white : colors.neutral10} />
        )}
        {renderLabel ?? <Text color={isNotMainBtn ? 'white' : 'neutral10'}>{title}</Text>}
      </View>
    </Touchable>
  );
}

const getColorClasses = (isActive: boolean, isNotMainBtn: boolean) => {
  if (isNotMainBtn) return 'border-brand-tr-pinegreen bg-brand-tr-pinegreen';
  return isActive ? 'border-brand-tr-green bg-white' : 'border-white bg-white';
};
