import {useMemo} from 'react';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import type {PackageStateItem} from '@/offline/packageState';
import {usePackages} from '@/offline/usePackages';
import {centerOf} from '@/platform/map/mercator';
import type {Bounds} from '@/platform/map/types';
import type {Coordinate} from './mapState';

/**
 * URLs of the tiles of downloaded countries, the nearest country first. Undefined online and
 * without such countries. Keeps its identity until the order changes.
 */
export function useOfflineTileUrls(point: Coordinate | undefined) {
  const {mode} = useNetworkInfo();
  const packages = usePackages();
  const text = mode === NetworkMode.OFFLINE ? findTileUrls(packages, point).join('\n') : '';
  return useMemo(() => (text ? text.split('\n') : undefined), [text]);
}

export const findTileUrls = (packages: readonly PackageStateItem[], point?: Coordinate) =>
  packages
    .filter(({isDownloaded}) => isDownloaded)
    .map(({tilesDir, boundingBox}) => ({
      url: `file://${tilesDir}/{z}/{x}/{y}.png`,
      distance: point ? angleBetween(point, findCentre(boundingBox!)) : 0,
    }))
    .sort((a, b) => a.distance - b.distance)
    .map(({url}) => url);

/** The centre of the box on a map. It is north of the mean latitude: maps stretch the north. */
const findCentre = (boundingBox: string): Coordinate => {
  const [longitude, latitude] = centerOf(boundingBox.split(',').map(Number) as Bounds);
  return {latitude, longitude};
};

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** The angle between two points, seen from the centre of the earth, in radians. */
const angleBetween = (a: Coordinate, b: Coordinate) => {
  const [from, to] = [toRadians(a.latitude), toRadians(b.latitude)];
  const turn = Math.cos(toRadians(a.longitude - b.longitude));
  const cosine = Math.sin(from) * Math.sin(to) + Math.cos(from) * Math.cos(to) * turn;
  return Math.acos(Math.min(1, cosine));
};
