import {POI_TYPES} from '@/core/constants';
import type {Locale} from '@/core/configs/configsSlice';

const kinds = {
  freeCamperplaces: {poiType: POI_TYPES.CAMPERSPOT, price: '0-0'},
  bestCamperplaces: {poiType: POI_TYPES.CAMPERSPOT, rating: '4.5'},
  bestCampings: {poiType: POI_TYPES.CAMPING, rating: '4.5'},
  bestServiceplaces: {poiType: POI_TYPES.SERVICESPOT, rating: '4.5'},
};
type Kind = keyof typeof kinds;

/**
 * The website's landing pages for search engines. Their URLs contain a kind of site and a country. A
 * language without such pages has no `countries`.
 */
const pages: Record<Locale, {kinds: Record<Kind, string>; countries: string[]}> = {
  nl: {
    kinds: {
      freeCamperplaces: 'gratis-camperplaatsen',
      bestCamperplaces: 'beste-camperplaatsen',
      bestCampings: 'beste-campings',
      bestServiceplaces: 'beste-serviceplaatsen',
    },
    countries: ['nederland', 'duitsland', 'frankrijk', 'italie'],
  },
  en: {
    kinds: {
      freeCamperplaces: 'free-motorhome-stopovers',
      bestCamperplaces: 'best-motorhome-stopovers',
      bestCampings: 'best-campsites',
      bestServiceplaces: 'best-service-areas',
    },
    countries: ['netherlands', 'germany', 'france', 'italy'],
  },
  de: {
    kinds: {
      freeCamperplaces: 'kostenlose-wohnmobilstellplatze',
      bestCamperplaces: 'beste-wohnmobilstellplatze',
      bestCampings: 'beste-campingplatze',
      bestServiceplaces: 'beste-serviceplatze',
    },
    countries: ['niederlande', 'deutschland', 'frankreich', 'italien'],
  },
  fr: {
    kinds: {
      freeCamperplaces: 'aires-de-camping-car-gratuites',
      bestCamperplaces: 'les-meilleures-aires-de-camping-car',
      bestCampings: 'les-meilleures-campings',
      bestServiceplaces: 'les-meilleures-aires-de-service',
    },
    countries: ['pays-bas', 'allemagne', 'france', 'espagne', 'italie'],
  },
  it: {
    kinds: {
      freeCamperplaces: 'aree-di-sosta-camper-gratuiti',
      bestCamperplaces: 'migliori-aree-di-sosta-camper',
      bestCampings: 'migliori-campeggi',
      bestServiceplaces: 'migliori-aree-di-servizio',
    },
    countries: ['paesi-bassi', 'germania', 'francia', 'italia', 'spagna'],
  },
  es: {
    kinds: {
      freeCamperplaces: 'areas-de-autocaravanas-gratis',
      bestCamperplaces: 'mejores-areas-de-autocaravanas',
      bestCampings: 'mejores-campings',
      bestServiceplaces: 'mejores-areas-de-servicio',
    },
    countries: ['paises-bajos', 'alemania', 'francia', 'italia', 'espana', 'portugal'],
  },
};

const formatQuery = (filters: (typeof kinds)[Kind]) =>
  Object.entries(filters)
    .map(([field, value]) => `filters.${field}=${value}`)
    .join('&');

/** Maps each landing page to the country's page with the same filters. */
export const rewrites = Object.entries(pages).flatMap(([locale, {kinds: names, countries}]) =>
  (Object.keys(kinds) as Kind[]).flatMap((kind) =>
    countries.map((country) => ({
      source: `/${locale}/${names[kind]}-${country}`,
      destination: `/${locale}/${country}?${formatQuery(kinds[kind])}`,
    })),
  ),
);
