import {DefaultTheme} from '@react-navigation/native';
import type {NativeStackNavigationOptions} from '@react-navigation/native-stack';
import {renderCustomNavBackButton} from '@/ui/headers';
import {fonts} from '@/ui/theme/palette';
import {horizontalScale} from '@/ui/theme/scale';
import {colors} from '@/ui/theme/tokens';

const font = (fontWeight: '400' | '500' | '600' | '700') => ({
  fontFamily: fonts.radioCanada,
  fontWeight,
});

/** Smaller on phones that are narrower than the screens are drawn for. */
export const fitting = (fontSize: number) => Math.min(fontSize, horizontalScale(fontSize));

/** What the navigation kit draws by itself. */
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
  fonts: {regular: font('400'), medium: font('500'), bold: font('600'), heavy: font('700')},
};

/** For stacks whose screens draw their own header, unless their options say otherwise. */
export const plainStack: NativeStackNavigationOptions = {
  headerShown: false,
  headerShadowVisible: false,
  headerTitleAlign: 'center',
  headerTitleStyle: {...font('600'), fontSize: fitting(20)},
};

type Renderer = NonNullable<NativeStackNavigationOptions['headerRight']>;

export const backButton: Renderer = (props) => renderCustomNavBackButton({...props, type: 'arrow'});
export const closeButton: Renderer = (props) => renderCustomNavBackButton({...props, type: 'x'});
