type Dms = readonly [degrees: number, minutes: number, seconds: number, hemisphere: string];

/** Such as `52° 22' 10" N`, the way many navigation devices ask for it. */
export const formatDmsCoordinates = ([degrees, minutes, seconds, hemisphere]: Dms) =>
  `${degrees}° ${minutes}' ${Math.round(seconds)}" ${hemisphere}`;

/** Pass "NS" with a latitude, and "EW" with a longitude. */
export function toDms(decimal: number, [positive, negative]: 'NS' | 'EW'): Dms {
  // Rounded to remove the floating-point error: 4.1 is 4° 6' 0", not 4° 5' 60".
  const total = Number((Math.abs(decimal) * 3600).toFixed(6));
  return [
    Math.floor(total / 3600),
    Math.floor(total / 60) % 60,
    total % 60,
    decimal < 0 ? negative : positive,
  ];
}
