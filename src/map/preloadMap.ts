import type {Locale} from '@/core/configs/configsSlice';
import {prepareMap} from '@/platform/map';
import {MapStyle} from './mapState';
import {getMapStyle} from './view/mapStyles';

/** Preloads what the first map needs while the app is still starting. */
export const preloadMap = (locale: Promise<Locale>) =>
  prepareMap(locale.then((language) => getMapStyle(MapStyle.STANDARD, language)));
