import {act, renderHook} from '@testing-library/react-native';
import {getSearchAddressGeocode} from '@/api/search';
import {useReverseGeocodedPlace} from './useReverseGeocodedPlace';

jest.mock('@/api/search', () => ({getSearchAddressGeocode: jest.fn()}));
const geocode = jest.mocked(getSearchAddressGeocode as jest.Mock);

const point = {latitude: 52.1, longitude: 5.2};
const damrak = {street: 'Damrak', houseNumber: '1', city: 'Amsterdam', postalCode: '1012 LG'};

it.each([
  [{...damrak, country: 'Netherlands'}, 'Damrak 1', '1012 LG Amsterdam, Netherlands'],
  [{street: 'Damrak', city: 'Amsterdam'}, 'Damrak', 'Amsterdam'],
  [{city: 'Utrecht', postalCode: '3511', country: 'Netherlands'}, 'Utrecht', '3511, Netherlands'],
  [{}, 'app.search.selectedlocation', ''],
])('creates a place from the address %o', async (data, name, subtitle) => {
  geocode.mockResolvedValueOnce({data});
  const {result} = renderHook(useReverseGeocodedPlace);
  const place = await act(() => result.current.reverseGeocode(point));
  expect(place).toMatchObject({name, subtitle, location: {lat: 52.1, lon: 5.2}});
});

it('returns a place only for the newest call, and is loading until then', async () => {
  const responders: ((response: object) => void)[] = [];
  geocode.mockImplementation(() => new Promise((resolve) => responders.push(resolve)));
  const {result, unmount} = renderHook(useReverseGeocodedPlace);
  const startGeocoding = () => act(async () => ({response: result.current.reverseGeocode(point)}));

  const [first, second] = [await startGeocoding(), await startGeocoding()];
  await act(async () => responders[0]({data: damrak}));
  expect(await first.response).toBeUndefined();
  expect(result.current.isLoading).toBe(true);
  await act(async () => responders[1]({data: damrak}));
  expect(await second.response).toMatchObject({name: 'Damrak 1'});
  expect(result.current.isLoading).toBe(false);

  const third = await startGeocoding();
  unmount();
  responders[2]({data: damrak});
  expect(await third.response).toBeUndefined();
});

it('sends no request for invalid coordinates, and rejects if the request fails', async () => {
  geocode.mockReset().mockRejectedValueOnce(new Error('no network'));
  const {result} = renderHook(useReverseGeocodedPlace);
  const {reverseGeocode} = result.current;
  expect(await reverseGeocode({latitude: NaN, longitude: 5})).toBeUndefined();
  expect(geocode).not.toHaveBeenCalled();
  await act(() => expect(reverseGeocode(point)).rejects.toThrow('no network'));
  expect(result.current.isLoading).toBe(false);
});
