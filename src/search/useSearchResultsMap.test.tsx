import {useState} from 'react';
import {act, waitFor} from '@testing-library/react-native';
import type {Poi} from '@/api/apiV1/types.gen';
import {getSearchResultsMap} from '@/api/search';
import {testHook} from '@/core/store/testHook';
import type {MapRegion} from '@/map/mapState';
import {storeTestCountry} from '@/offline/testCountry';
import {useSearchResultsMap} from './useSearchResultsMap';

jest.mock('@/api/search', () => ({getSearchResultsMap: jest.fn()}));
jest.mock('@/core/remoteFlags', () => ({useShowMicroCampings: () => false}));

const regionAround = (longitude: number): MapRegion => ({
  latitude: 47.123456,
  longitude,
  latitudeDelta: 1,
  longitudeDelta: 1,
});

const open = (mode: 'ONLINE' | 'OFFLINE') => {
  const {setNetworkMode, show} = testHook([], {}, () => {
    const [region, panTo] = useState<MapRegion>();
    return {...useSearchResultsMap(region), panTo};
  });
  setNetworkMode(mode);
  const shown = show();
  return {
    setNetworkMode,
    shown,
    panTo: (longitude: number) => act(() => shown.current.panTo(regionAround(longitude))),
  };
};

it('fetches the sites of the visible region, and does not fetch again after a tiny move', async () => {
  jest.mocked(getSearchResultsMap).mockResolvedValue({data: {markers: [], clusters: []}} as never);
  const {shown, panTo} = open('ONLINE');
  expect(getSearchResultsMap).not.toHaveBeenCalled();
  panTo(9);
  await waitFor(() => expect(shown.current.results).toEqual({markers: [], clusters: []}));
  panTo(9.0001);
  expect(shown.current.results).toBeDefined();
  expect(jest.mocked(getSearchResultsMap).mock.calls.map(([options]) => options!.query)).toEqual([
    {topleft_lat: 47.62, topleft_lon: 8.5, bottomright_lat: 46.62, bottomright_lon: 9.5},
  ]);
});

it('shows the sites of downloaded countries, and after quick pans only those of the last region', async () => {
  for (const level of ['info', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
  const site = (id: number, lon: number): Poi => ({
    id,
    location: {lat: 47, lon},
    filters: {poiType: 'camping'},
  });
  await storeTestCountry([site(1, 9), site(2, 12)]);
  const {shown, panTo, setNetworkMode} = open('OFFLINE');
  panTo(9);
  panTo(12);
  await waitFor(() => expect(shown.current.isLoading).toBe(false));
  const pin = {id: 'poi-2', type: 'camping', location: {lat: 47, lon: 12}};
  expect(shown.current.results).toEqual({markers: [pin]});

  setNetworkMode('ONLINE');
  panTo(9);
  setNetworkMode('OFFLINE');
  expect(shown.current.results).toBeUndefined();
  await waitFor(() => expect(shown.current.results?.markers).toMatchObject([{id: 'poi-1'}]));
});
