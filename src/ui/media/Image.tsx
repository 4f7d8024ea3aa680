import {memo} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {colors} from '../theme/palette';
import {Picture, type PictureSource, type ResizeMode} from './Picture';

type Props = {
  source?: PictureSource;
  width?: number;
  height?: number;
  /** Fills the parent. `width` and `height` then only describe the source. */
  isUseFullWidth?: boolean;
  shape?: 'pill' | 'circle' | 'default';
  style?: StyleProp<ViewStyle>;
  resizeMode?: ResizeMode;
  /** What a screen reader says; without it the picture is decoration. */
  label?: string;
};

/** A picture for style sheets. For class names, use `ui/designSystem/Image`. */
export const Image = memo(
  ({source, width, height, isUseFullWidth = false, shape, style, resizeMode, label}: Props) => (
    <View
      style={[
        styles.frame,
        style,
        isUseFullWidth ? styles.full : {width, height},
        shape === 'pill' && styles.pill,
        shape === 'circle' && styles.circle,
      ]}
    >
      <Picture {...{source, width, height, resizeMode, label}} priority="high" />
    </View>
  ),
);

const styles = StyleSheet.create({
  frame: {backgroundColor: colors.pineGreen5, overflow: 'hidden'},
  full: {width: '100%', height: '100%'},
  pill: {borderRadius: 20},
  circle: {borderRadius: 500},
});
