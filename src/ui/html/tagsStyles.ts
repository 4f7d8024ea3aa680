import {StyleSheet} from 'react-native';
import {presets} from '../text/presets';

const noSpacing = {margin: 0, padding: 0};

/** The text styles of `HTMLText`, by HTML tag. */
export const tagsStyles = StyleSheet.create({
  body: {maxWidth: '100%'},
  h1: {...presets.h1, ...noSpacing},
  h2: {...presets.h1, ...noSpacing},
  h3: {...presets.h3, ...noSpacing},
  h4: {...presets.h4, ...noSpacing},
  h5: {...presets.h5, ...noSpacing},
  p: {...presets.paragraph, ...noSpacing},
  li: {...presets.paragraph, ...noSpacing},
});
