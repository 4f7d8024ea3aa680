import {DUVIVOVAVOD_UNKNOWN} from '@/core/constants';
import type {FormatMessage} from '@/i18n/IntlProvider';

/** Says a limit of a site in words. */
export type LabelFormatter = (value: number | null, formatMessage: FormatMessage) => string;

export const formatPitchCount: LabelFormatter = (count, formatMessage) =>
  count === null || count === DUVIVOVAVOD_UNKNOWN
    ? formatMessage('filters.label.amenity.unknown')
    : String(count);

export const formatMaximumStay: LabelFormatter = (hours, formatMessage) => {
  if (hours === null) return formatMessage('filters.label.amenity.unknown');
  if (hours === 0) return formatMessage('filters.label.amenity.maximumStay.forbidden');
  if (hours === UNLIMITED) return formatMessage('filters.label.amenity.unlimited');
  return hours > 72
    ? formatMessage('filters.label.amenity.maximumStay.unitExpanded', {value: hours / 24})
    : formatMessage('filters.label.amenity.maximumStay.unit', {value: hours});
};

export const formatMaximumLength: LabelFormatter = (metres, formatMessage) => {
  if (metres === null) return formatMessage('filters.label.amenity.unknown');
  if (metres === UNLIMITED) return formatMessage('filters.label.amenity.unlimited');
  return formatMessage('filters.label.amenity.maxCamperLength.unit', {value: metres});
};

const UNLIMITED = 9999;
