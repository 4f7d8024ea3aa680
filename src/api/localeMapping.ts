import {get} from '@/core/configRegistry';
import type {Locale} from '@/core/configs/configsSlice';
import type {Locale as ApiV1Locale, RouteLocale} from './apiV1/types.gen';

type ServiceLocales = {
  /** API v1 responds to other languages with an error. */
  apiV1: ApiV1Locale;
  /** Camper routes are also from API v1, but in fewer languages. */
  routes: RouteLocale;
  paymentPage: 'en_US' | 'nl_NL' | 'de_DE' | 'fr_FR';
  /** The search index has a part for each language, and responds to others with an error. */
  searchIndex: string;
  /** The first part of the website's paths. */
  website: Locale;
};

/**
 * For each language of the app, the one that these services get: English if they don't have it. All
 * other services get the app's language, and choose a fallback themselves.
 */
export const LOCALE_MAPPING: Readonly<Record<Locale, ServiceLocales>> = {
  en: {apiV1: 'en', routes: 'en', paymentPage: 'en_US', searchIndex: 'en', website: 'en'},
  es: {apiV1: 'es', routes: 'en', paymentPage: 'en_US', searchIndex: 'es', website: 'es'},
  de: {apiV1: 'de', routes: 'de', paymentPage: 'de_DE', searchIndex: 'de', website: 'de'},
  fr: {apiV1: 'fr', routes: 'fr', paymentPage: 'fr_FR', searchIndex: 'fr', website: 'fr'},
  it: {apiV1: 'it', routes: 'en', paymentPage: 'en_US', searchIndex: 'it', website: 'it'},
  nl: {apiV1: 'nl', routes: 'nl', paymentPage: 'nl_NL', searchIndex: 'nl', website: 'nl'},
};

/** The URL of a page on the website. `path` begins with a slash. */
export const getWebsiteUrl = (locale: Locale, path: string) =>
  `${get('WEBSITE_BASE_URL')}/${LOCALE_MAPPING[locale].website}${path}`;
