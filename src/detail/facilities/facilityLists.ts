import type {Amenity, Poi} from '@/api/apiV1/types.gen';
import {POI_TYPES, PRICE_STATUS} from '@/core/constants';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import type {IconName} from '@/ui/Icon';
import {AmenitiesMap, servicePlaceTerrain, SurroundingsMap, TerrainMap} from './facilityTables';

export type Facility = {
  title: string;
  icon: IconName;
  label?: string;
  /** Message id of `label`. */
  unFormattedLabel?: MessageId;
};

/** A site's amenities. Skips those that the app doesn't know. */
export function useAmenitiesList(amenities: Poi['amenities'] = []): Facility[] {
  const {formatMessage} = useIntl();
  return amenities.flatMap(({name, ampere, priceStatus}) => {
    const row = AmenitiesMap[name];
    if (!row) return [];
    const unFormattedLabel = mapPriceStatus(priceStatus);
    return {
      title:
        ampere && ampere !== 'unknown'
          ? formatMessage('poi.details.amenities.electricityWithAmpere', {ampere})
          : formatMessage(ampere ? 'filters.label.amenity.electricity' : row.title),
      icon: row.icon,
      label: unFormattedLabel && formatMessage(unFormattedLabel),
      unFormattedLabel,
    };
  });
}

export function useSurroundingsList(surroundings: Poi['surroundings'] = {}): Facility[] {
  const {formatMessage} = useIntl();
  return Object.entries(surroundings).flatMap(([code, isNear]) => {
    const row = SurroundingsMap[code];
    return isNear && row ? {title: formatMessage(row.title), icon: row.icon} : [];
  });
}

/** Terrain and limits of a site, in alphabetical order. */
export function useTerrainList(
  terrain: Poi['terrain'],
  limitations: Poi['limitations'],
  type: Poi['type'],
): Facility[] {
  const {formatMessage, locale} = useIntl();
  if (!terrain || !limitations) return [];
  const values: Record<string, number | boolean | null | undefined> = limitations;
  const table = type === POI_TYPES.SERVICESPOT ? servicePlaceTerrain : TerrainMap;
  return Object.entries(table)
    .flatMap(([key, {title, icon, labelFormatter}]) => {
      const value = values[key] || terrain[key];
      if (!value) return [];
      const label = labelFormatter?.(Number(value), formatMessage);
      return {title: formatMessage(title), icon, label};
    })
    .sort((a, b) => a.title.localeCompare(b.title, locale));
}

const mapPriceStatus = (status: Amenity['priceStatus']) => status && priceLabels[status];

const priceLabels = {
  [PRICE_STATUS.UNPAID]: 'poi.details.amenities.gratis',
  [PRICE_STATUS.PAID]: 'poi.details.amenities.payment',
  [PRICE_STATUS.UNKNOWN]: 'poi.details.amenities.unknown',
} satisfies Record<NonNullable<Amenity['priceStatus']>, MessageId>;
