import {SUBSCRIPTION} from '@/core/constants';
import {iconSetPaths} from '@/ui/iconSetData';
import {colors} from '@/ui/theme/palette';
import type {MarkerId, MarkerItem} from '../mapState';

type PinStyle = {
  icon?: string;
  /** In points, before it is scaled. */
  size: number;
  color: string;
  scale: number;
  selectedScale: number;
  /** Pins with a higher rank are drawn above the others. */
  rank: number;
};

const site: PinStyle = {
  size: 40,
  color: colors.ctaPrimaryButton,
  scale: 0.89,
  selectedScale: 1,
  rank: 1,
};
const routeEnd: PinStyle = {...site, size: 50, scale: 1.1, selectedScale: 1.1, rank: 100};

export const pinStyles = {
  camperplace: {...site, icon: iconSetPaths.filledCamper},
  camping: {...site, icon: iconSetPaths.filledTent},
  microcamping: {...site, icon: iconSetPaths.filledMicroCampsite},
  serviceplace: {...site, icon: iconSetPaths.filledTap},
  sight: {...site, icon: iconSetPaths.boldEye, color: colors.pineGreen2, rank: 100},
  'route-start': {...routeEnd, icon: iconSetPaths.filledFlag},
  'route-end': {...routeEnd, icon: iconSetPaths.filledFinish},
  other: site,
} satisfies Record<string, PinStyle>;
export type PinType = keyof typeof pinStyles;

export const SELECTED_COLOR = colors.pineGreen2;

export const toPinType = (type = ''): PinType => (type in pinStyles ? (type as PinType) : 'other');

export type Badge = 'heart' | 'crown' | 'rosette';

/** The heart of a favourite takes precedence over a badge that the host paid for. */
export const getBadge = ({
  isFavorite = false,
  subscriptionLevel = 0,
}: Pick<MarkerItem, 'isFavorite' | 'subscriptionLevel'>): Badge | undefined => {
  if (isFavorite) return 'heart';
  if (subscriptionLevel >= SUBSCRIPTION.PREMIUM.level) return 'crown';
  return subscriptionLevel >= SUBSCRIPTION.BOOST.level ? 'rosette' : undefined;
};

/** Depends on the id, so overlapping pins keep their order when the list changes. */
export const getRank = ({id, type}: Pick<MarkerItem, 'id' | 'type'>, isSelected = false) =>
  (isSelected ? 1000 : pinStyles[toPinType(type)].rank) + (toNumber(id) % 50);

const toNumber = (id: MarkerId) => {
  if (typeof id === 'number') return id;
  let sum = 0;
  for (let index = 0; index < id.length; index++) sum += id.charCodeAt(index);
  return sum;
};

/** Wide enough for the digits. */
export const getBubbleWidth = (count: number) => {
  if (count < 10) return 36;
  if (count < 999) return 42;
  return count < 9999 ? 50 : 56;
};
