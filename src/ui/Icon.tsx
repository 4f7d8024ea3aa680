import {Path, Svg} from '@/platform/svg';
import type {SvgProps} from '@/platform/svg/types';
import {filled, outlined, pinBackground, pins} from './iconData';
import {colors} from './theme/tokens';

export const AppIcons = {...outlined, ...filled, ...pins};
export type IconName = keyof typeof AppIcons;

type Props = Partial<Omit<SvgProps, 'children'>> & {
  name?: IconName;
  size?: number;
  /** Used if there is no `fill`. */
  color?: string;
};

/** One of the app's icons, 24 points wide unless told otherwise, in one colour. */
export function Icon({name = 'template', size, color, fill, stroke, ...rest}: Props) {
  // Some names are put together from data, and not all of these have a drawing.
  const shape: string | undefined = AppIcons[name];
  if (!shape) return null;
  // Icons are filled shapes, so `fill="none"` with a `stroke` fills them in the stroke's colour.
  const isStrokeOnly = fill === 'none' && Boolean(stroke);
  const fillColor = (isStrokeOnly ? stroke : fill) || color || colors['ui-icon-ui'];
  // Small ones need bolder lines to be seen.
  const isSmall = size !== undefined && size < 18 && name in outlined;
  const strokeProps = isSmall
    ? {stroke: fillColor, strokeWidth: 8}
    : {stroke: isStrokeOnly ? undefined : stroke};
  const sizeProps = size ? {width: size, height: size} : {};
  return (
    <Svg
      testID="icon"
      width={24}
      height={24}
      viewBox="0 0 256 256"
      fill={fillColor}
      strokeLinejoin="round"
      {...strokeProps}
      {...rest}
      {...sizeProps}
    >
      {name in pins && <Path d={pinBackground} fill="white" />}
      <Path d={shape} fillRule="evenodd" />
    </Svg>
  );
}
