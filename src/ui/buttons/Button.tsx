import {useMemo, useState, type ComponentType, type ReactNode} from 'react';
import {
  ActivityIndicator,
  Pressable,
  View,
  type StyleProp,
  type TextStyle,
  type PressableProps,
  type ViewStyle,
} from 'react-native';
import type {MessageValues} from '@/i18n/format';
import {dynamicId} from '@/i18n/messageIds';
import {testProperties, type TestProps} from '../testProperties';
import {I18nText, type MessageChildren} from '../text/I18nText';
import {colors} from '../theme/palette';
import {createStyle, type ButtonStyleProps} from './buttonStyles';

/** A function or an element replaces the label. */
type Label =
  | {isLocalized?: false; children?: MessageChildren | (() => ReactNode)}
  | {isLocalized: true; children?: ReactNode | (() => ReactNode)};

type Props = Label &
  Partial<ButtonStyleProps> & {
    labelValues?: MessageValues;
    isDisabled?: boolean;
    /** Only for a button that can be on or off. */
    isSelected?: boolean;
    /** Shows a spinner. The button can still be pressed, unless `isDisabled` is set, too. */
    isLoading?: boolean;
    startContent?: () => ReactNode;
    endContent?: () => ReactNode;
    rootStyle?: StyleProp<ViewStyle>;
    containerStyle?: StyleProp<ViewStyle>;
    labelStyle?: StyleProp<TextStyle>;
    touchableStyle?: StyleProp<ViewStyle>;
    touchable?: ComponentType<PressableProps>;
    /** For a button whose label can't be read out. */
    accessibilityLabel?: string;
    onPress?: () => void;
    testProps?: TestProps;
  };

/** The button for style sheets, with five props for its look. New screens use `TRButton`. */
export function Button({
  children,
  kind = 'default',
  shape = 'default',
  size = 'default',
  elevation = 'none',
  direction = 'horizontal',
  isLocalized = false,
  labelValues,
  isDisabled = false,
  isSelected,
  isLoading = false,
  startContent,
  endContent,
  rootStyle,
  containerStyle,
  labelStyle,
  touchableStyle,
  touchable: Touchable = Pressable,
  accessibilityLabel,
  onPress,
  testProps = {id: 'button'},
}: Props) {
  const [isPressed, setPressed] = useState(false);
  const press = () => setPressed(true);
  const release = () => setPressed(false);
  const styles = useMemo(
    () => createStyle({kind, shape, size, elevation, direction}),
    [kind, shape, size, elevation, direction],
  );
  const root = useMemo(
    () => [styles.rootContainer, rootStyle, isDisabled && styles.disabled],
    [styles, rootStyle, isDisabled],
  );
  const container = useMemo(
    () => [
      styles.container,
      containerStyle,
      isPressed && styles.containerPressed,
      isSelected && styles.containerSelected,
    ],
    [styles, containerStyle, isPressed, isSelected],
  );
  const label = useMemo(
    () => [styles.label, labelStyle, isSelected && styles.labelSelected],
    [styles, labelStyle, isSelected],
  );
  return (
    <View style={root}>
      <Touchable
        role="button"
        aria-busy={isLoading}
        disabled={isDisabled}
        aria-pressed={isSelected}
        accessibilityState={{selected: isSelected}}
        accessibilityLabel={accessibilityLabel}
        {...testProperties(testProps.id, testProps.disableAccessible)}
        style={touchableStyle}
        onPressIn={press}
        onPressOut={release}
        onPress={onPress}
      >
        <View
          needsOffscreenAlphaCompositing
          style={container}
          // A disabled button still shows that it was touched.
          {...(isDisabled && {onTouchStart: press, onTouchEnd: release, onTouchCancel: release})}
        >
          {startContent && <View style={styles.startContentContainer}>{startContent()}</View>}
          {typeof children === 'string' ? (
            <I18nText style={label} values={labelValues} isLocalized={isLocalized}>
              {dynamicId(children)}
            </I18nText>
          ) : typeof children === 'function' ? (
            children()
          ) : (
            children
          )}
          {endContent && <View style={styles.endContentContainer}>{endContent()}</View>}
          {isLoading && (
            <ActivityIndicator
              // The label's colour, because white is invisible on a white button.
              color={(isSelected ? styles.labelSelected : styles.label)?.color ?? colors.white}
              style={styles.activityIndicator}
            />
          )}
        </View>
      </Touchable>
    </View>
  );
}
