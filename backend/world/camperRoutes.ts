import {blackForest} from './camperRoutes/blackForest';
import {highlands} from './camperRoutes/highlands';
import {loire} from './camperRoutes/loire';
import type {CamperRoute} from './camperRoutes/model';
import {moselle} from './camperRoutes/moselle';

/** Routes that the editors have driven, the oldest first. */
export const camperRoutes: readonly CamperRoute[] = [blackForest, highlands, loire, moselle];
