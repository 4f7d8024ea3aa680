import {ActivityIndicator, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {cn} from '../cn';
import {Icon, type IconName} from '../Icon';
import {testProperties, type TestProps} from '../testProperties';
import {Touchable} from './Touchable';

// Minimum heights only: with a large font size, the title wraps to a second line.
export const classesMap = {
  CTA: 'rounded-[8px] rounded-br-[22px] bg-ui-cta-primary',
  CTAPineGreen: 'rounded-[8px] bg-brand-tr-pinegreen',
  secondary: 'items-center rounded-[10px] border-[1.5px] border-ui-secondary px-[15px]',
  CTARounded: 'rounded-[8px] bg-ui-cta-primary',
  warning: 'items-center rounded-[10px] border-[1px] border-neutral90 px-[15px]',
  link: 'bg-transparent p-0',
  header: 'size-[44px] min-h-0 items-center justify-center rounded-[18px] bg-white p-0',
  headerRounded: 'min-h-10 items-center justify-center rounded-full bg-white px-3',
  utility: 'size-auto min-h-0 rounded-full border border-neutral90 bg-white p-2',
} as const;

type Variant = keyof typeof classesMap;

const classesMapText: Partial<Record<Variant, string>> = {
  CTA: 'text-[16px] text-ui-cta-on-primary',
  CTAPineGreen: 'text-[16px] text-ui-cta-on-primary',
  secondary: 'text-base text-ui-secondary',
  CTARounded: 'text-[16px] text-ui-cta-on-primary',
  warning: 'text-base text-red-500',
  link: 'text-base text-ui-text-primary',
  headerRounded: 'text-base font-semibold text-ui-text-link',
  utility: 'text-base font-normal text-ui-text-link',
};

const colorMapIcon: Partial<Record<Variant, string>> = {
  CTA: '#FFFFFF',
  CTAPineGreen: '#FFFFFF',
  secondary: '#244e52',
  CTARounded: '#FFFFFF',
  warning: '#ef4444',
  headerRounded: '#0c8746',
  utility: '#0c8746',
};

type Props = {
  variant: Variant;
  size?: 'default' | 'compact';
  round?: boolean;
  shadow?: boolean;
  onPress?: () => void;
  iconLeading?: IconName;
  iconTrailing?: IconName;
  iconSize?: number;
  /** Draws the trailing icon in this colour instead of the variant's. */
  iconStroke?: string;
  iconContainerClassName?: string;
  disabled?: boolean;
  /** Disables the button, and shows a spinner in place of its icon. */
  isBusy?: boolean;
  /** Cuts a long title off instead of taking more lines. */
  isOneLine?: boolean;
  customStyle?: StyleProp<ViewStyle>;
  className?: string;
  testProperties?: TestProps;
  animated?: boolean;
} & TitleOrLabel;

/** A button without a title needs a name for screen readers. Both are texts, not message ids. */
type TitleOrLabel =
  | {title: string; accessibilityLabel?: string}
  | {title?: undefined; accessibilityLabel: string};

/** The button of most screens. Use "CTA" at most once a screen, for its main action. */
export function TRButton({
  variant,
  size = 'default',
  round,
  shadow,
  title,
  accessibilityLabel,
  onPress,
  iconLeading,
  iconTrailing,
  iconSize = 24,
  iconStroke,
  iconContainerClassName,
  disabled: isDisabled,
  isBusy,
  isOneLine,
  customStyle,
  className,
  testProperties: testProps,
  animated,
}: Props) {
  const disabled = isDisabled || isBusy;
  const isCompact = size === 'compact';
  const isHeader = variant === 'header' || variant === 'headerRounded';
  const fill = colorMapIcon[variant];
  const renderIcon = (name: IconName, colours: {fill?: string; stroke?: string}) =>
    isBusy ? (
      <ActivityIndicator size="small" color={fill} style={{width: iconSize, height: iconSize}} />
    ) : (
      <Icon name={name} size={iconSize} {...colours} />
    );
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      {...(testProps?.id && testProperties(testProps.id, testProps.disableAccessible))}
      animated={animated}
      disabled={disabled}
      className={cn(
        'min-h-[48px] flex-row items-center justify-center px-4 py-1',
        classesMap[variant],
        disabled && 'bg-neutral70',
        round && 'rounded-full',
        shadow && 'shadow',
        shadow && isHeader && 'tr-shadow',
        title && 'gap-2',
        isCompact && 'min-h-10 px-3',
        className,
      )}
      style={customStyle}
      onPress={onPress}
    >
      {iconLeading && renderIcon(iconLeading, {fill})}
      {title && (
        <Text
          numberOfLines={isOneLine ? 1 : undefined}
          className={cn(
            'shrink text-center font-radioCanada font-semibold',
            classesMapText[variant],
            isCompact && 'text-md font-normal',
          )}
        >
          {title}
        </Text>
      )}
      {iconTrailing && (
        <View
          className={cn(
            'flex-row items-center justify-center',
            variant === 'utility' && 'size-[32px] rounded-full bg-ui-surface-container',
            iconContainerClassName,
          )}
        >
          {renderIcon(iconTrailing, {fill: iconStroke ? 'none' : fill, stroke: iconStroke})}
        </View>
      )}
    </Touchable>
  );
}
