import type {TextStyle, ViewStyle} from 'react-native';
import {mergeAll} from '../mergeAll';
import {colors, fonts, typography} from '../theme/palette';
import {horizontalScale, moderateScale, verticalScale} from '../theme/scale';

type ButtonKind = 'default' | 'ctaPrimary' | 'onMedia' | 'primary' | 'secondary';
type ButtonShape = 'default' | 'pill' | 'newDefault' | 'squircle' | 'circle';
type ButtonSize = 'default' | 'newDefault' | 'large' | 'small';
type ButtonElevation = 'none' | 'small' | 'large';
type ButtonDirection = 'horizontal' | 'vertical';

export type ButtonStyleProps = {
  kind: ButtonKind;
  shape: ButtonShape;
  size: ButtonSize;
  elevation: ButtonElevation;
  direction: ButtonDirection;
};

type ButtonStyles = {
  rootContainer?: ViewStyle;
  container?: ViewStyle;
  containerPressed?: ViewStyle;
  containerSelected?: ViewStyle;
  startContentContainer?: ViewStyle;
  endContentContainer?: ViewStyle;
  label?: TextStyle;
  labelSelected?: TextStyle;
  disabled?: ViewStyle;
  activityIndicator?: ViewStyle;
};

export const createStyle = ({
  kind,
  shape,
  size,
  elevation,
  direction,
}: ButtonStyleProps): ButtonStyles =>
  mergeAll(
    createDefaultStyles(direction),
    createSizeStyles(size, shape === 'circle', direction),
    createShapeStyles(shape),
    createKindStyles(kind),
    createElevationStyles(elevation),
  );

const createDefaultStyles = (direction: ButtonDirection): ButtonStyles => ({
  container: {
    flexDirection: direction === 'horizontal' ? 'row' : 'column',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  // With a large font size, the label wraps to a second line.
  label: {flexShrink: 1, textAlign: 'center'},
  disabled: {opacity: 0.25},
  activityIndicator: {paddingLeft: horizontalScale(10)},
});

const createSizeStyles = (
  size: ButtonSize,
  isCircle: boolean,
  direction: ButtonDirection,
): ButtonStyles => {
  const {
    minHeight,
    minWidth = minHeight,
    horizontalPadding,
    verticalPadding,
    circle,
    fontSize,
    gap,
  } = sizes[size];
  const isRow = direction === 'horizontal';
  const [horizontalGap, verticalGap] = [horizontalScale(gap), verticalScale(5)];
  return {
    container: {
      minHeight,
      minWidth,
      paddingHorizontal: moderateScale((isCircle && circle) || horizontalPadding),
      paddingVertical: moderateScale((isCircle && circle) || verticalPadding),
    },
    label: {fontSize: moderateScale(fontSize)},
    startContentContainer: isRow ? {marginRight: horizontalGap} : {marginBottom: verticalGap},
    endContentContainer: isRow ? {marginLeft: horizontalGap} : {marginTop: verticalGap},
  };
};

type Size = {
  minHeight: number;
  minWidth?: number;
  horizontalPadding: number;
  verticalPadding: number;
  /** The padding on all sides of a circle, where it differs. */
  circle?: number;
  fontSize: number;
  gap: number;
};

const sizes: Record<ButtonSize, Size> = {
  default: {
    minHeight: 50,
    horizontalPadding: 20,
    verticalPadding: 10,
    circle: 10,
    fontSize: 15,
    gap: 10,
  },
  newDefault: {
    minHeight: 48,
    minWidth: 50,
    horizontalPadding: 16,
    verticalPadding: 12,
    fontSize: 15,
    gap: 10,
  },
  large: {
    minHeight: 56,
    horizontalPadding: 40,
    verticalPadding: 15,
    circle: 20,
    fontSize: 17,
    gap: 10,
  },
  small: {
    minHeight: 40,
    horizontalPadding: 10,
    verticalPadding: 5,
    circle: 10,
    fontSize: 12,
    gap: 5,
  },
};

const createShapeStyles = (shape: ButtonShape): ButtonStyles => ({
  rootContainer: shapes[shape],
  container: shapes[shape],
});

const shapes: Record<ButtonShape, ViewStyle> = {
  default: {},
  pill: {borderRadius: moderateScale(10)},
  newDefault: {borderRadius: moderateScale(12)},
  squircle: {borderRadius: moderateScale(6), borderBottomEndRadius: verticalScale(24)},
  circle: {borderRadius: 100},
};

const label = (color: string, fontWeight: TextStyle['fontWeight']): TextStyle => ({
  fontFamily: fonts.radioCanada,
  fontWeight,
  color,
});

const createKindStyles = (kind: ButtonKind): ButtonStyles => kinds[kind];

const kinds: Record<ButtonKind, ButtonStyles> = {
  default: {containerPressed: {opacity: 0.2}},
  ctaPrimary: {
    container: {backgroundColor: colors.ctaPrimaryButton},
    containerPressed: {backgroundColor: colors.ctaPrimaryButton},
    label: label(colors.white, typography.fontWeightBold),
  },
  onMedia: {
    container: {backgroundColor: colors.UISecondaryOpacity80},
    containerPressed: {backgroundColor: colors.UISecondaryOpacity80},
    label: label(colors.white, typography.fontWeightRegular),
  },
  primary: {
    container: {backgroundColor: colors.orange},
    containerPressed: {backgroundColor: colors.bordeaux},
    label: label(colors.white, typography.fontWeightBold),
  },
  secondary: {
    container: {backgroundColor: colors.white, borderWidth: 1, borderColor: colors.pineGreen4},
    containerPressed: {backgroundColor: colors.pineGreen5, borderColor: colors.pineGreen5},
    containerSelected: {backgroundColor: colors.pineGreen2},
    label: label(colors.pineGreen2, typography.fontWeightMedium),
    labelSelected: {color: colors.white},
  },
};

const createElevationStyles = (elevation: ButtonElevation): ButtonStyles => ({
  rootContainer: elevations[elevation],
});

/** Box shadows, because Android shows no `elevation` on a view without a background. */
const elevations: Record<ButtonElevation, ViewStyle> = {
  none: {},
  small: {borderWidth: 0, boxShadow: shadow(10, 8)},
  large: {borderWidth: 0, boxShadow: shadow(20, 10)},
};

function shadow(offset: number, radius: number) {
  return `0 ${moderateScale(offset)}px ${moderateScale(radius)}px rgba(0, 23, 26, 0.16)`;
}
