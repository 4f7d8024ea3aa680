import {useHeld} from '@/core/hooks/useHeld';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {usePackages, type OfflinePackage} from './usePackages';

type Point = {latitude: number; longitude: number};

/**
 * Where the map finds the tiles of the countries on the phone, the nearest country first. Absent
 * online and without countries. The same list until the order changes.
 */
export function useOfflineTileUrls(point: Point | undefined) {
  const {mode} = useNetworkInfo();
  // The mode is known a moment after the start. Asking before would open the database for everybody.
  const isAsking = mode === NetworkMode.OFFLINE;
  const packages = usePackages(isAsking);
  const urls = isAsking ? findTileUrls(packages, point) : [];
  return useHeld(urls.length ? urls : undefined, [urls.join()]);
}

export const findTileUrls = (packages: readonly OfflinePackage[], point?: Point) =>
  packages
    .filter(({isDownloaded}) => isDownloaded)
    .map(({tilesDir, boundingBox}) => ({
      url: `file://${tilesDir}/{z}/{x}/{y}.png`,
      distance: point ? angleBetween(point, findCentre(boundingBox)) : 0,
    }))
    .sort((a, b) => a.distance - b.distance)
    .map(({url}) => url);

/** Where a map shows the middle of the box, which is north of half-way between its edges. */
const findCentre = (boundingBox: string): Point => {
  const [west, south, east, north] = boundingBox.split(',').map(Number);
  const height = (project(south) + project(north)) / 2;
  return {latitude: toDegrees(Math.atan(Math.sinh(height))), longitude: (west + east) / 2};
};

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;
const toDegrees = (radians: number) => (radians * 180) / Math.PI;
const project = (latitude: number) => Math.asinh(Math.tan(toRadians(latitude)));

/** Seen from the middle of the earth. */
const angleBetween = (a: Point, b: Point) => {
  const [from, to] = [toRadians(a.latitude), toRadians(b.latitude)];
  const turn = Math.cos(toRadians(a.longitude - b.longitude));
  const cosine = Math.sin(from) * Math.sin(to) + Math.cos(from) * Math.cos(to) * turn;
  return Math.acos(Math.min(1, cosine));
};
