/** Colours, font and text presets for style sheets. Class names get theirs from `theme.css`. */
export const colors = {
  green: '#07B86C',
  lightGreen: '#E8F5E9',
  mediumSeaGreen: '#18A95D',
  orange: '#FF6647',
  pineGreen1: '#004147',
  featureDisabled: 'rgba(0, 65, 71, 0.4)',
  pineGreen2: '#244E52',
  pineGreen3: '#8DA8A8',
  pineGreen4: '#C5D5D6',
  pineGreen5: '#D3DFE0',
  readMore: '#56BF95',
  sand: '#FAF7F5',
  white: '#FFFFFF',
  neutral: '#CCCCCC',
  neutral10: '#0d2426',
  neutral40: '#537679',
  black: '#000000',
  greenBlack: '#00171A',
  greenBlackOpacity: 'rgba(0, 23, 26, 0.9)',
  yellow: '#FFC303',
  bordeaux: '#742539',
  red: '#FF0000',
  petrol: '#29A3AC',
  darkBlue: '#254866',
  beginnerGreen: '#A2CC9B',
  bronze: '#D1873F',
  silver: '#ABC3CC',
  gold: '#DBB73D',
  blackOpacity: 'rgba(0, 0, 0, 0.9)',
  grey: '#d2d2d2',
  promotedRoutePanelBg: '#efefef',
  panelBg: '#F4F2F2',
  neutral96: '#f5f5f5',
  ctaPrimaryButton: '#0C8746',
  UISurfaceContainerHighest: '#EBEBEB',
  UITextSecondary: '#537679',
  UISecondaryOpacity80: 'rgba(13, 36, 38, 0.8)',
  UISeperator: '#f5f5f5',
} as const;

/** The same font family on every system. Choose its weight with `fontWeight`. */
export const fonts = {radioCanada: 'RadioCanadaBig-Regular'} as const;

const fontFamily = fonts.radioCanada;

/** Texts of form fields and buttons. Their sizes are in points and are never scaled. */
export const typography = {
  fontWeightRegular: '400',
  fontWeightMedium: '500',
  fontWeightBold: '700',
  buttonSmall: {fontFamily, fontWeight: '400', fontSize: 15, lineHeight: 18},
  button: {fontFamily, fontWeight: '700', fontSize: 17, lineHeight: 20},
  checkboxLabel: {fontFamily, fontWeight: '400', fontSize: 14, lineHeight: 18},
  inputText: {fontFamily, fontWeight: '400', fontSize: 17, lineHeight: 21},
  inputLabel: {fontFamily, fontWeight: '400', fontSize: 14, lineHeight: 18},
  inputError: {fontFamily, fontWeight: '400', fontSize: 14, lineHeight: 18},
} as const;
