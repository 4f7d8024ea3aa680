import type {Fix, Permission, Position} from './types';

export const position: Position = {
  permission: async () => {
    // Pages that came over plain HTTP have none.
    if (!('geolocation' in navigator)) return 'unavailable';
    const {state} = await navigator.permissions.query({name: 'geolocation'});
    return permissions[state];
  },
  async askPermission() {
    const known = await position.permission();
    if (known !== 'denied') return known;
    try {
      // Only who wants a position gets the prompt.
      await position.current();
      return 'granted';
    } catch {
      return position.permission();
    }
  },
  current: () =>
    new Promise((resolve, reject) => {
      navigator.geolocation.getCurrentPosition((location) => resolve(toFix(location)), reject, {
        timeout: 10_000,
        maximumAge: 60_000,
      });
    }),
  watch(onFix, onError, {everyMetres = 0} = {}) {
    // Browsers report every second, also from who stands still.
    let last: Fix | undefined;
    const id = navigator.geolocation.watchPosition((location) => {
      const fix = toFix(location);
      if (last && metresBetween(last, fix) < everyMetres) return;
      last = fix;
      onFix(fix);
    }, onError);
    return () => navigator.geolocation.clearWatch(id);
  },
};

/** A browser that was refused once never asks again by itself. */
const permissions: Record<PermissionState, Permission> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

const toFix = ({coords: {latitude, longitude}}: GeolocationPosition): Fix => ({
  latitude,
  longitude,
});

const METRES_A_DEGREE = 111_195;

/** Good for the next few kilometres. */
const metresBetween = (from: Fix, to: Fix) => {
  const width = (to.longitude - from.longitude) * Math.cos((from.latitude * Math.PI) / 180);
  return Math.hypot(width, to.latitude - from.latitude) * METRES_A_DEGREE;
};
