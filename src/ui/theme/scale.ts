import {Dimensions} from 'react-native';

// The screens are drawn for a window of 375 by 667 points.
const DESIGN_SHORT_SIDE = 375;
const DESIGN_LONG_SIDE = 667;

// Read only once, because style sheets are created only once: a rotation must not mix two scales.
const {width, height} = Dimensions.get('window');
const horizontalFactor = Math.min(width, height) / DESIGN_SHORT_SIDE;
const verticalFactor = Math.max(width, height) / DESIGN_LONG_SIDE;

/** For horizontal margins and insets. */
export const horizontalScale = (size: number) => horizontalFactor * size;

/** For vertical margins and insets. */
export const verticalScale = (size: number) => verticalFactor * size;

/** For fonts, radii, icons and spacing on all sides. Applies `factor` of the horizontal scaling. */
export const moderateScale = (size: number, factor = 0.5) =>
  size + (horizontalScale(size) - size) * factor;

/** For texts that don't fit on phones narrower than the design: scales them down, never up. */
export const scaleDownToFit = (fontSize: number) => Math.min(fontSize, horizontalScale(fontSize));
