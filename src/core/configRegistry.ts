import {buildKeys} from '@/platform/buildKeys';
import {device} from '@/platform/device';

export enum Environment {
  PRODUCTION = 'Production',
  ACCEPTANCE = 'Alpha',
  TEST = 'Development',
}

/** Services without a URL in the build settings are looked for at our own backend. */
const own = (service: string) => device.backendUrl && `${device.backendUrl}/services/${service}`;
const ownMapUrl = (file: string) => device.backendUrl && `${device.backendUrl}/map/${file}`;

const website = process.env.EXPO_PUBLIC_WEBSITE_BASE_URL ?? own('website');
const page = (path: string) => website && website + path;

// `.env` says what each setting is for. The bundler replaces each `process.env.EXPO_PUBLIC_…` by its
// value, so write them out in full. `platform/` reads its own settings.
const values = {
  ENVIRONMENT: process.env.EXPO_PUBLIC_ENVIRONMENT,
  APP_VERSION: process.env.EXPO_PUBLIC_APP_VERSION ?? device.appVersion(),
  ELASTIC_BASE_URL: process.env.EXPO_PUBLIC_ELASTIC_BASE_URL ?? own('elastic'),
  ELASTIC_CLOUDID: process.env.EXPO_PUBLIC_ELASTIC_CLOUDID,
  API_URL: process.env.EXPO_PUBLIC_API_URL ?? own('api-v1'),
  API_URL_V2: process.env.EXPO_PUBLIC_API_URL_V2 ?? own('api-v2'),
  OAUTH_GOOGLE_WEB_CLIENT_ID: process.env.EXPO_PUBLIC_OAUTH_GOOGLE_WEB_CLIENT_ID,
  TYPEFORM_URL: process.env.EXPO_PUBLIC_TYPEFORM_URL,
  STATIC_API_URL: process.env.EXPO_PUBLIC_STATIC_API_URL,
  BEXORA_BASE_URL: process.env.EXPO_PUBLIC_BEXORA_BASE_URL ?? own('bexora'),
  SEARCH_PROXY_BASE_URL: process.env.EXPO_PUBLIC_SEARCH_PROXY_BASE_URL ?? own('search'),
  OFFLINE_BASE_URL: process.env.EXPO_PUBLIC_OFFLINE_BASE_URL ?? own('offline'),
  BEXORA_PRIVATE_KEY: buildKeys.bexora,
  APP_STORE_ID: process.env.EXPO_PUBLIC_APP_STORE_ID,
  API_LAYER_TOKEN: process.env.EXPO_PUBLIC_API_LAYER_TOKEN,
  MAPBOX_DIRECTIONS_BASE_URL:
    process.env.EXPO_PUBLIC_MAPBOX_DIRECTIONS_BASE_URL ?? own('directions'),
  MAPBOX_ACCESS_TOKEN: process.env.EXPO_PUBLIC_MAPBOX_ACCESS_TOKEN,
  CRASH_REPORTER_DSN: process.env.EXPO_PUBLIC_CRASH_REPORTER_DSN,
  KOCHAVA_ANDROID_APP_GUID: process.env.EXPO_PUBLIC_KOCHAVA_ANDROID_APP_GUID,
  KOCHAVA_IOS_APP_GUID: process.env.EXPO_PUBLIC_KOCHAVA_IOS_APP_GUID,
  CDP_API_KEY: process.env.EXPO_PUBLIC_CDP_API_KEY,
  CUSTOMERIO_SITE_ID: process.env.EXPO_PUBLIC_CUSTOMERIO_SITE_ID,
  CUSTOMERIO_EMAIL_TRACKING_URL:
    process.env.EXPO_PUBLIC_CUSTOMERIO_EMAIL_TRACKING_URL ?? own('external/email'),
  EMAIL_VALIDATION_BASE_URL:
    process.env.EXPO_PUBLIC_EMAIL_VALIDATION_BASE_URL ?? own('email-validation'),
  IMAGES_OLD_URL: process.env.EXPO_PUBLIC_IMAGES_OLD_URL,
  IMAGES_URL: process.env.EXPO_PUBLIC_IMAGES_URL,
  BACKEND_BASE_URL: device.backendUrl,
  MAP_STYLE_URL: process.env.EXPO_PUBLIC_MAP_STYLE_URL ?? ownMapUrl('style.json'),
  MAP_SATELLITE_STYLE_URL:
    process.env.EXPO_PUBLIC_MAP_SATELLITE_STYLE_URL ?? ownMapUrl('satellite.json'),
  WEBSITE_BASE_URL: website,
  FAQ_URL: page('/en/content/help/faq'),
  PRIVACY_POLICY_URL: page('/en/content/privacy-statement'),
  TERMS_OF_USE_URL: page('/en/content/terms-and-conditions'),
  BENEFITS_URL: page('/en/content/voordelen-app'),
  ADD_POI_URL: page('/embed/new-location'),
  PROFILE_URL: page('/embed/profile'),
  ACCOUNT_URL: page('/embed/account'),
  EDIT_POI_URL: page('/embed/edit-location'),
  DEPLOYTEQ_INTERGRATION_ID: process.env.EXPO_PUBLIC_DEPLOYTEQ_INTERGRATION_ID,
  DEPLOYTEQ_API_URL: process.env.EXPO_PUBLIC_DEPLOYTEQ_API_URL,
};

export type ConfigKey = keyof typeof values;

const registry: Record<ConfigKey, string | undefined> = values;

/** URLs of services, keys and the build's flavour. Complete as soon as this file has loaded. */
export const get = (key: ConfigKey) => registry[key];
export const set = (key: ConfigKey, value: string | undefined) => {
  registry[key] = value;
};

const getCurrentEnvironment = () => get('ENVIRONMENT');
export const isProductionBuild = () => getCurrentEnvironment() === Environment.PRODUCTION;
export const isNonProductionBuild = () => !isProductionBuild();
export const isAcceptanceBuild = () => getCurrentEnvironment() === Environment.ACCEPTANCE;
export const isDevelopmentBuild = () => getCurrentEnvironment() === Environment.TEST;
/** @unused so far: always false. Use `isDevelopmentBuild`. */
export const isDebugBuild = () => false;
/** @unused so far: always true. Use `isProductionBuild`. */
export const isReleaseBuild = () => true;
