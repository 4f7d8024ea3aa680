import {boundsOf} from '@/platform/map/mercator';
import type {Camera} from '@/platform/map/types';
import {drawPolygon} from './drawPolygon';
import {
  getDistance,
  getScreenCentre,
  getSearchParamsFromLocation,
  getZoomFromBoundingBox,
  getZoomlevel,
  reducePrecision,
  reducePrecisionOfBoundingBox,
  regionToBoundingBox,
  regionToBoundingBoxObj,
} from './geometry';
import {toMapRegion} from './view/camera';

const region = {latitude: 52, longitude: 5, latitudeDelta: 1, longitudeDelta: 2};
const visible = {topleft_lat: 52.5, topleft_lon: 4, bottomright_lat: 51.5, bottomright_lon: 6};

it('converts a region to its bounding box, and to one of twice the size for clusters', () => {
  expect(regionToBoundingBoxObj(region)).toEqual(visible);
  expect(regionToBoundingBox(region)).toEqual([3, 51, 7, 53]);
  expect(regionToBoundingBox({...region, longitudeDelta: -10})).toEqual([-345, 51, 355, 53]);
});

it('keeps the edges and the centre that the map reports, even if it is zoomed out far', () => {
  const camera: Camera = {center: [5, 50], zoom: 4};
  const bounds = boundsOf(camera, {width: 390, height: 844});
  const reported = toMapRegion({...camera, bounds});
  const [west, south, east, north] = bounds.map((edge) => expect.closeTo(edge));
  expect(regionToBoundingBoxObj(reported)).toEqual({
    topleft_lat: north,
    topleft_lon: west,
    bottomright_lat: south,
    bottomright_lon: east,
  });
  expect(getScreenCentre(reported)).toEqual({latitude: expect.closeTo(50), longitude: 5});
});

it.each([
  [52.125, 52.13],
  [-52.125, -52.13],
  [4.005, 4],
  [52.1, 52.1],
])('rounds %s to %s', (value, rounded) => expect(reducePrecision(value)).toBe(rounded));

it('rounds small boxes less', () => {
  const box = (height: number) => ({
    ...visible,
    topleft_lat: 51.123456 + height,
    bottomright_lat: 51.123456,
  });
  expect(reducePrecisionOfBoundingBox(box(0.03)).bottomright_lat).toBe(51.12);
  expect(reducePrecisionOfBoundingBox(box(0.02)).bottomright_lat).toBe(51.1235);
});

describe('the zoom that fits a box', () => {
  const size = {width: 390, height: 844};
  // 390 points show this many degrees at zoom 8, with tiles of 256 points.
  const width = (360 * 390) / (256 * 2 ** 8);
  it.each([
    ['just fits', [5, 52, 5 + width * 0.999, 52.1], 8],
    ['is a little too wide', [5, 52, 5 + width * 1.001, 52.1], 7],
    ['is high', [5, 45, 5.1, 55], 6],
    ['is tiny', [5, 52, 5.0001, 52.0001], 16],
    ['is larger than the world', [-180, -85, 540, 85], 1],
  ] as const)('that %s', (_, box, zoom) =>
    expect(getZoomFromBoundingBox([...box], size)).toBe(zoom),
  );
});

it.each([
  ['city', 11, '15km'],
  ['region', 10, '50km'],
  ['country', 7, '350km'],
  ['region2', 14, '15km'],
  [undefined, 14, '15km'],
])('shows a %s at zoom %s, and searches %s around it', (type, zoom, distance) => {
  expect([getZoomlevel(type), getDistance(type)]).toEqual([zoom, distance]);
});

describe('the search area of a list', () => {
  const location = {lat: 45.9, lon: 6.13};
  const boundingBox = {top_left: {lat: 46, lon: 6}, bottom_right: {lat: 45.8, lon: 6.2}};
  const own = {topleft_lat: 46, topleft_lon: 6, bottomright_lat: 45.8, bottomright_lon: 6.2};
  it.each([
    [
      'is the bounding box of the place',
      {location, boundingBox},
      region,
      false,
      {boundingBox: own},
    ],
    [
      'is the map region if the place is ignored',
      {location, boundingBox},
      region,
      true,
      {boundingBox: visible},
    ],
    ['is the map region without a place', undefined, region, false, {boundingBox: visible}],
    [
      'is empty without a place and a region',
      undefined,
      undefined,
      false,
      {boundingBox: undefined},
    ],
    [
      'is around a place without a bounding box',
      {location, type: 'region'},
      region,
      false,
      {latitude: 45.9, longitude: 6.13, distance: '50km'},
    ],
  ] as const)('%s', (_, place, map, ignorePlace, expected) =>
    expect(getSearchParamsFromLocation(place, map, ignorePlace)).toEqual(expected),
  );
});

describe('the corridor along a route', () => {
  const KM = 1 / 111.195;
  const north = (...kilometres: number[]): GeoJSON.LineString => ({
    type: 'LineString',
    coordinates: kilometres.map((km) => [5, 52 + km * KM]),
  });

  it('has the same width on both sides, at any latitude', () => {
    // Degrees of longitude are 38 % shorter here.
    const {queryCoordinates} = drawPolygon(north(0, 10), 15, 4);
    expect(queryCoordinates).toEqual([
      [
        [
          [5.058, 52],
          [5.059, 52.09],
          [4.941, 52.09],
          [4.942, 52],
          [5.058, 52],
        ],
      ],
    ]);
  });

  it('consists of several closed polygons', () => {
    const rings = drawPolygon(north(0, 17, 40), 15, 4).queryCoordinates!.map(([ring]) => ring);
    expect(rings).toHaveLength(3);
    rings.forEach((ring) => expect(ring.at(-1)).toEqual(ring[0]));
  });

  it('keeps its width at corners, and does not reach far out at hairpin turns', () => {
    const surround = (...coordinates: number[][]) =>
      drawPolygon({type: 'LineString', coordinates}, 50, 4).queryCoordinates![0][0];
    const inside = surround([5, 0], [5, 0.1], [5.1, 0.1])[1];
    expect(inside).toEqual([5.036, 0.064]);
    const latitudes = surround([5, 0], [5, 0.1], [5.0001, 0]).map(([, latitude]) => latitude);
    expect(Math.max(...latitudes)).toBeLessThan(0.3);
  });

  it('is empty without a route, and for a route of length 0', () => {
    expect(drawPolygon(undefined, 15, 4)).toEqual({});
    expect(drawPolygon(north(0, 0), 15, 4)).toEqual({queryCoordinates: []});
  });
});
