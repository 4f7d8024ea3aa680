import {DefaultTheme} from '@react-navigation/native';
import {fonts} from '@/ui/theme/palette';
import {colors} from '@/ui/theme/tokens';

const createFont = (fontWeight: '400' | '500' | '600' | '700') => ({
  fontFamily: fonts.radioCanada,
  fontWeight,
});

/** Colours and fonts for the parts that React Navigation draws itself. */
export const theme: typeof DefaultTheme = {
  dark: false,
  colors: {
    primary: colors['brand-tr-green'],
    background: colors['ui-page-background'],
    card: colors['base-white'],
    text: colors['ui-text-primary'],
    border: colors['ui-outline'],
    notification: colors['ui-semantic-red-negative'],
  },
  fonts: {
    regular: createFont('400'),
    medium: createFont('500'),
    bold: createFont('600'),
    heavy: createFont('700'),
  },
};
