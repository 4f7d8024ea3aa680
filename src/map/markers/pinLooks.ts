import {SUBSCRIPTION} from '@/core/constants';
import {furtherIcons} from '@/ui/iconSetData';
import {colors} from '@/ui/theme/palette';
import type {MarkerId, MarkerItem} from '../mapState';

type Look = {
  icon?: string;
  /** In points, before it is scaled. */
  size: number;
  color: string;
  scale: number;
  selectedScale: number;
  /** Pins with a higher rank are drawn above the others. */
  rank: number;
};

const site: Look = {
  size: 40,
  color: colors.ctaPrimaryButton,
  scale: 0.89,
  selectedScale: 1,
  rank: 1,
};
const routeEnd: Look = {...site, size: 50, scale: 1.1, selectedScale: 1.1, rank: 100};

export const pinLooks = {
  camperplace: {...site, icon: furtherIcons.filledCamper},
  camping: {...site, icon: furtherIcons.filledTent},
  microcamping: {...site, icon: furtherIcons.filledMicroCampsite},
  serviceplace: {...site, icon: furtherIcons.filledTap},
  sight: {...site, icon: furtherIcons.boldEye, color: colors.pineGreen2, rank: 100},
  'route-start': {...routeEnd, icon: furtherIcons.filledFlag},
  'route-end': {...routeEnd, icon: furtherIcons.filledFinish},
  other: site,
} satisfies Record<string, Look>;
export type PinLook = keyof typeof pinLooks;

export const SELECTED_COLOR = colors.pineGreen2;

export const lookOf = (type = ''): PinLook => (type in pinLooks ? (type as PinLook) : 'other');

export type Badge = 'heart' | 'crown' | 'rosette';

/** The heart of a favourite takes precedence over a badge that the host paid for. */
export const badgeOf = ({
  isFavorite = false,
  subscriptionLevel = 0,
}: Pick<MarkerItem, 'isFavorite' | 'subscriptionLevel'>): Badge | undefined => {
  if (isFavorite) return 'heart';
  if (subscriptionLevel >= SUBSCRIPTION.PREMIUM.level) return 'crown';
  return subscriptionLevel >= SUBSCRIPTION.BOOST.level ? 'rosette' : undefined;
};

/** Depends on the id, so overlapping pins keep their order when the list changes. */
export const rankOf = ({id, type}: Pick<MarkerItem, 'id' | 'type'>, isSelected = false) =>
  (isSelected ? 1000 : pinLooks[lookOf(type)].rank) + (codeOf(id) % 50);

const codeOf = (id: MarkerId) => {
  if (typeof id === 'number') return id;
  let sum = 0;
  for (let index = 0; index < id.length; index++) sum += id.charCodeAt(index);
  return sum;
};

/** Wide enough for the digits. */
export const bubbleWidth = (count: number) => {
  if (count < 10) return 36;
  if (count < 999) return 42;
  return count < 9999 ? 50 : 56;
};
