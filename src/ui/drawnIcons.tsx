import {Path, Svg} from '@/platform/svg';

/** A component that draws the shape, always 24 by 24. */
export function big(shape: string, ownFill = '#000') {
  return ({fill = ownFill}: {fill?: string}) => draw(shape, 24, fill);
}

/** Fits a row of text, unless a size is given. */
export function small(shape: string) {
  return ({fill = '#000', size = 16}: {fill?: string; size?: number}) => draw(shape, size, fill);
}

const draw = (shape: string, size: number, fill: string) => (
  <Svg width={size} height={size} viewBox="0 0 256 256">
    <Path d={shape} fill={fill} fillRule="evenodd" />
  </Svg>
);
