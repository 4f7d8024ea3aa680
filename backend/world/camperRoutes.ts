import {blackForest} from './camperRoutes/blackForest';
import type {CamperRoute} from './camperRoutes/model';

/** Routes that the editors have driven, the oldest first. */
export const camperRoutes: readonly CamperRoute[] = [blackForest];
