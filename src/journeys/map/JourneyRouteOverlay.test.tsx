import {render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {MapProvider, useMapStore} from '@/map/MapContext';
import type {FitRequest} from '@/map/mapState';
import type {JourneyItem} from '../data/journeyItem';
import {JourneyPin} from './JourneyPin';
import {JourneyRouteOverlay} from './JourneyRouteOverlay';

jest.mock('./JourneyPin', () => ({JourneyPin: jest.fn()}));
const drawPin = jest.mocked(JourneyPin);
drawPin.mockImplementation(({number}) => <Text>{`Pin ${number ?? 'alone'}`}</Text>);
beforeEach(() => drawPin.mockClear());

const stop = (name: string, latitude?: number): JourneyItem => ({
  id: name,
  name,
  location: '',
  nights: 1,
  pinIcon: 'city_pin',
  latitude,
  longitude: 5,
});
const [a, b, c, nowhere] = [stop('A', 50), stop('B', 51), stop('C', 52), stop('Nowhere')];
const at = (...latitudes: number[]) => latitudes.map((latitude) => ({latitude, longitude: 5}));

let requests: (FitRequest | undefined)[];
const Watch = () => {
  const {fitToCoordinates} = useMapStore().getState();
  if (requests.at(-1) !== fitToCoordinates) requests.push(fitToCoordinates);
  return null;
};

const open = (items: JourneyItem[], route?: ReturnType<typeof at>) => {
  requests = [undefined];
  const draw = (journeyItems: JourneyItem[], routeCoordinates = route) => (
    <MapProvider>
      <JourneyRouteOverlay {...{journeyItems, routeCoordinates}} />
      <Watch />
    </MapProvider>
  );
  const {rerender} = render(draw(items));
  return (...next: Parameters<typeof draw>) => {
    rerender(draw(...next));
    // Render again, so that `Watch` sees the requests that were made in effects.
    rerender(draw(...next));
    return requests.slice(1).map((request) => request?.coordinates);
  };
};

test('moves the map after a stop was added, and again when the matching route is known', () => {
  const show = open([a]);
  expect(show([a, b])).toEqual([at(50, 51)]);
  expect(show([a, b], at(50, 50.5, 51.00002))).toHaveLength(1);
  const matchingRoute = at(50, 50.5, 51.000005);
  expect(show([a, b], matchingRoute)).toEqual([at(50, 51), matchingRoute]);
  // The map doesn't move if stops are reordered or removed.
  expect(show([b, a], at(51, 50))).toHaveLength(2);
  expect(show([b], [])).toHaveLength(2);
});

test('numbers only stops with a position, and re-renders no pin for new nights or names', () => {
  const show = open([nowhere, a]);
  expect(screen.getByText('Pin alone')).toBeVisible();
  show([nowhere, a, b, c]);
  for (const number of [1, 2, 3]) expect(screen.getByText(`Pin ${number}`)).toBeVisible();
  drawPin.mockClear();
  show([nowhere, {...a, nights: 7}, {...b, name: 'Bay'}, c]);
  expect(drawPin).not.toHaveBeenCalled();
});
