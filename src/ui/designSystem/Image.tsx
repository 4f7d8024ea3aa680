import {memo} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {cn} from '../cn';
import {Picture, type PictureSource, type ResizeMode} from '../media/Picture';
import {ZoomableImage} from '../media/ZoomableImage';

type Props = {
  source?: PictureSource;
  width?: number;
  height?: number;
  isUseFullWidth?: boolean;
  isUseFullHeight?: boolean;
  /** Class names; a size among them wins over `width` and `height`. */
  style?: string;
  jsStyle?: StyleProp<ViewStyle>;
  resizeMode?: ResizeMode;
  /** Zooms by pinch and double tap. Such a picture is never cropped, and has no fallback. */
  shouldZoom?: boolean;
  onZoomChange?: (isZoomed: boolean) => void;
  /** What a screen reader says; without it the picture is decoration. */
  label?: string;
};

/** A picture that is styled with class names. For style sheets, use `ui/media/Image`. */
export const Image = memo((props: Props) => {
  const {source, width, height, resizeMode, shouldZoom, onZoomChange, label} = props;
  const frame = getFrameProps(props);
  return shouldZoom ? (
    <ZoomableImage {...frame} {...{source, label, onZoomChange}} />
  ) : (
    <View {...frame}>
      <Picture {...{source, width, height, resizeMode, label}} priority="high" />
    </View>
  );
});

function getFrameProps({width, height, isUseFullWidth, isUseFullHeight, style, jsStyle}: Props) {
  const wide = `w-[${width}px]`;
  const high = `h-[${height}px]`;
  const className = cn(
    width !== undefined && wide,
    height !== undefined && high,
    isUseFullWidth && 'w-full',
    isUseFullHeight && 'h-full',
    'overflow-hidden bg-pineGreen2',
    style,
  );
  // Tailwind knows only class names that are written out in the code. So `width` and `height`
  // become a style, unless another class overrides them.
  const left = className.split(' ');
  const size = {
    width: left.includes(wide) ? width : undefined,
    height: left.includes(high) ? height : undefined,
  };
  return {className, style: [size, jsStyle]};
}
