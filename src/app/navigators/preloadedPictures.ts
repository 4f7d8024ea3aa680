import failed from '@/assets/images/illustrations/failed.png';
import success from '@/assets/images/illustrations/success.png';
import map from '@/assets/images/layers/map.png';
import offline from '@/assets/images/layers/offline.png';
import satellite from '@/assets/images/layers/satellite.png';
import appleIcon from '@/assets/images/onboarding/apple_login_icon.png';
import curve from '@/assets/images/onboarding/curve.png';
import googleLogo from '@/assets/images/onboarding/google_logo.png';
import anything from '@/assets/images/onboarding/signup-default.png';
import addLocation from '@/assets/images/onboarding/signup-locatie_toevoegen.png';
import route from '@/assets/images/onboarding/signup-route_details.png';

/** Loaded in advance, so that they show even if the app is offline when they are first needed. */
export const preloadedPictures = [
  map,
  offline,
  satellite,
  anything,
  addLocation,
  route,
  curve,
  appleIcon,
  googleLogo,
  failed,
  success,
];
