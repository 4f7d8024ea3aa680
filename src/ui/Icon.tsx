import type {ComponentProps} from 'react';
import Svg, {Path} from 'react-native-svg';
import {iconData} from './iconData';

export type IconName = keyof typeof iconData;

type Props = ComponentProps<typeof Svg> & {name: IconName; size?: number};

/** One of the app's icons, 24 points wide unless told otherwise; `fill` colours all of it. */
export function Icon({name, size, ...rest}: Props) {
  // Some names are put together from data, and not all of these have a drawing.
  const path: string | undefined = iconData[name];
  if (!path) return null;
  const box = size && {width: size, height: size};
  return (
    <Svg testID="icon" width={24} height={24} viewBox="0 0 256 256" {...rest} {...box}>
      <Path d={path} />
    </Svg>
  );
}
