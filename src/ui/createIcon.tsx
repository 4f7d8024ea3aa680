import {Path, Svg} from '@/platform/svg';

/** Creates an icon component from the path of a shape, always 24 by 24 points. */
export function createBigIcon(shape: string, defaultFill = '#000') {
  return ({fill = defaultFill}: {fill?: string}) => renderIcon(shape, 24, fill);
}

/** Creates an icon component that fits a line of text: 16 by 16 points, unless a size is given. */
export function createSmallIcon(shape: string) {
  return ({fill = '#000', size = 16}: {fill?: string; size?: number}) =>
    renderIcon(shape, size, fill);
}

const renderIcon = (shape: string, size: number, fill: string) => (
  <Svg width={size} height={size} viewBox="0 0 256 256">
    <Path d={shape} fill={fill} fillRule="evenodd" />
  </Svg>
);
