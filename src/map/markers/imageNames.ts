import type {Drawing} from '@/platform/map/types';
import type {MarkerItem} from '../mapState';
import {drawBubble, drawPin} from './drawings';
import {badgeOf, lookOf, pinLooks, type Badge, type PinLook} from './pinLooks';

const BADGES: (Badge | undefined)[] = [undefined, 'heart', 'crown', 'rosette'];
const BUBBLE_WIDTHS = [36, 42, 50, 56];

const nameOf = (look: PinLook, badge?: Badge) => (badge ? `${look}-${badge}` : look);

/** The name of the image for an unselected pin. */
export const pinImage = (marker: Pick<MarkerItem, 'type' | 'isFavorite' | 'subscriptionLevel'>) => {
  const look = lookOf(marker.type);
  return nameOf(look, isSite(look) ? badgeOf(marker) : undefined);
};

export const bubbleImage = (width: number) => `bubble-${width}`;

const isSite = (look: PinLook) => pinLooks[look].rank === 1;

/** All that the map's layers show, by name. */
export const drawings: Record<string, Drawing> = Object.fromEntries([
  ...(Object.keys(pinLooks) as PinLook[]).flatMap((look) =>
    (isSite(look) ? BADGES : [undefined]).map((badge) => [
      nameOf(look, badge),
      drawPin({look, badge}),
    ]),
  ),
  ...BUBBLE_WIDTHS.map((width) => [bubbleImage(width), drawBubble(width)]),
]);
