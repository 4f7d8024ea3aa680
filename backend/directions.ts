import type * as operations from '@/api/directions';
import type {Route} from '@/api/directions/types.gen';
import {serve} from './contract/serve';
import {findDrivingRoute} from './map/findDrivingRoute';

export const directions = serve<typeof operations>('contract/directions.yaml', {
  getDrivingByCoordinates({path: {coordinates}}) {
    const ends = coordinates.split(';').map((end) => {
      const [lon, lat] = end.split(',').map(Number);
      return {lat, lon};
    });
    const drivingRoute = findDrivingRoute(ends);
    if (!drivingRoute) return [200, {code: 'NoRoute', message: 'No road and no ferry leads there'}];
    const line = drivingRoute.line.map(({lat, lon}): [number, number] => [lon, lat]);
    const route: Route = {
      geometry: {type: 'LineString', coordinates: line},
      distance: Math.round(drivingRoute.kilometres * 1000),
    };
    return [200, {code: 'Ok', routes: [route]}];
  },
});
