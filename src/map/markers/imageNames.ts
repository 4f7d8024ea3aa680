import type {SvgImage} from '@/platform/map/types';
import type {MarkerItem} from '../mapState';
import {drawBubble, drawPin} from './drawPin';
import {getBadge, toPinType, pinStyles, type Badge, type PinType} from './pinStyles';

const BADGES: (Badge | undefined)[] = [undefined, 'heart', 'crown', 'rosette'];
const BUBBLE_WIDTHS = [36, 42, 50, 56];

const toImageName = (pinType: PinType, badge?: Badge) => (badge ? `${pinType}-${badge}` : pinType);

/** The name of the image for an unselected pin. */
export const getPinImageName = (
  marker: Pick<MarkerItem, 'type' | 'isFavorite' | 'subscriptionLevel'>,
) => {
  const pinType = toPinType(marker.type);
  return toImageName(pinType, isSite(pinType) ? getBadge(marker) : undefined);
};

export const getBubbleImageName = (width: number) => `bubble-${width}`;

const isSite = (pinType: PinType) => pinStyles[pinType].rank === 1;

/** All that the map's layers show, by name. */
export const svgImages: Record<string, SvgImage> = Object.fromEntries([
  ...(Object.keys(pinStyles) as PinType[]).flatMap((pinType) =>
    (isSite(pinType) ? BADGES : [undefined]).map((badge) => [
      toImageName(pinType, badge),
      drawPin({pinType, badge}),
    ]),
  ),
  ...BUBBLE_WIDTHS.map((width) => [getBubbleImageName(width), drawBubble(width)]),
]);
