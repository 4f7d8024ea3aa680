import {StyleSheet} from 'react-native';
import {colors, fonts} from '../theme/palette';
import {moderateScale, verticalScale} from '../theme/scale';

const size = (fontSize: number, lineHeight: number) => ({
  fontSize: moderateScale(fontSize),
  lineHeight: moderateScale(lineHeight),
});
const paragraph = {fontFamily: fonts.radioCanada, color: colors.pineGreen2};
const heading = {fontFamily: fonts.radioCanada, color: colors.pineGreen1};

/** The styles of message texts. Variants such as `h1Large` are applied on top of `h1`. */
export const presets = StyleSheet.create({
  paragraph: {...paragraph, ...size(17, 24)},
  paragraphIntro: size(19, 24),
  paragraphLarge: size(19, 24),
  paragraphSmall: size(14, 18),
  h1: {...heading, ...size(27, 30)},
  h1Large: size(32, 36),
  h3: {...heading, ...size(22, 24)},
  h4: {...heading, ...size(17, 20)},
  h5: {
    fontFamily: fonts.radioCanada,
    color: colors.pineGreen3,
    fontSize: moderateScale(14),
    lineHeight: verticalScale(18),
  },
});
