/** The zoom at which a map starts. For searched or picked places, see `getZoomlevel`. */
export const ZOOM_LEVEL = {
  country: 8,
  region: 9,
  user: 12,
  city: 12,
  poi: 14,
  camperplace: 14,
  max: 18,
} as const;

type Table<Value> = Readonly<Record<number, Value>>;

const ZOOM_LEVEL_TO_KM: Table<string> = {
  2: '10000km',
  5: '1000km',
  6: '750km',
  8: '250km',
  9: '150km',
  10: '80km',
  10.5: '50km',
  11: '40km',
  12: '20km',
  12.5: '15km',
  13: '10km',
};

const KM_TO_ZOOM_LEVEL: Table<number> = {
  10000: 2,
  1000: 5,
  250: 8,
  150: 9,
  80: 10,
  50: 10.5,
  40: 11,
  20: 12,
  15: 12.5,
  10: 13,
};

/** @unused so far. The zoom level that shows a search radius. Undefined between two rows. */
export const kmToZoomLevel = (km: number) => findRow(KM_TO_ZOOM_LEVEL, km);

/** @unused so far. The search radius that a zoom level shows. Undefined between two rows. */
export const zoomLeveltoKm = (zoom: number) => findRow(ZOOM_LEVEL_TO_KM, zoom);

/** Rounds to the nearest half. Unlike `Math.round`, it rounds -0.25 to -0.5, not to 0. */
export const roundHalf = (x: number) => (Math.sign(x) * Math.round(Math.abs(x) * 2)) / 2;

/** A key below or above all rows gives the first or last row, `NaN` gives the last one. */
function findRow<Value>(table: Table<Value>, key: number): Value | undefined {
  const keys = Object.keys(table).map(Number);
  const [lowest, highest] = [Math.min(...keys), Math.max(...keys)];
  const rounded = roundHalf(key);
  if (rounded < lowest) return table[lowest];
  return rounded <= highest ? table[rounded] : table[highest];
}
