import {findDrivingRoute, type Avoidable} from './findDrivingRoute';

const utrecht = {lat: 52.0907, lon: 5.1214};
const annecy = {lat: 45.8992, lon: 6.1294};
const reims = {lat: 49.2583, lon: 4.0317};
const london = {lat: 51.5085, lon: -0.1257};
const reykjavik = {lat: 64.1355, lon: -21.8954};

it('follows roads through every point', () => {
  const route = findDrivingRoute([utrecht, reims, annecy])!;
  expect(route.kilometres).toBeGreaterThan(700);
  expect(route.kilometres).toBeLessThan(1200);
  expect(route.kilometres / route.hours).toBeGreaterThan(60);
  expect([route.line[0], route.line.at(-1)]).toEqual([utrecht, annecy]);
  expect(route.line).toContainEqual(reims);
});

it.each<[Avoidable, typeof annecy]>([
  ['motorway', annecy],
  ['toll', annecy],
])('takes longer without a %s', (avoidable, to) => {
  const [free, bound] = [
    findDrivingRoute([utrecht, to]),
    findDrivingRoute([utrecht, to], [avoidable]),
  ];
  expect(bound!.hours).toBeGreaterThan(free!.hours + 1);
});

it('takes a ferry if there is no road, but crosses no ocean', () => {
  expect(findDrivingRoute([utrecht, london], ['ferry'])).toBeDefined();
  expect(findDrivingRoute([utrecht, reykjavik])).toBeUndefined();
});
