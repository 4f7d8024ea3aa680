import {StyleSheet} from 'react-native';
import {presets} from '../text/presets';

const tight = {margin: 0, padding: 0};

/** The text styles of `HTMLText`, by HTML tag. */
export const tagsStyles = StyleSheet.create({
  body: {maxWidth: '100%'},
  h1: {...presets.h1, ...tight},
  h2: {...presets.h1, ...tight},
  h3: {...presets.h3, ...tight},
  h4: {...presets.h4, ...tight},
  h5: {...presets.h5, ...tight},
  p: {...presets.paragraph, ...tight},
  li: {...presets.paragraph, ...tight},
});
