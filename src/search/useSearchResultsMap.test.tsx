import {useState} from 'react';
import {act, waitFor} from '@testing-library/react-native';
import type {Poi} from '@/api/apiV1/types.gen';
import {getSearchResultsMap} from '@/api/search';
import {openScreen} from '@/core/store/testScreen';
import type {MapRegion} from '@/map/mapState';
import {storeOnPhone} from '@/offline/testCountry';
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
  const {switchTo, show} = openScreen([], {}, () => {
    const [region, panTo] = useState<MapRegion>();
    return {...useSearchResultsMap(region), panTo};
  });
  switchTo(mode);
  const shown = show();
  return {
    switchTo,
    shown,
    panTo: (longitude: number) => act(() => shown.current.panTo(regionAround(longitude))),
  };
};

it('asks the service for what the map shows, and again only after a real move', async () => {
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

it('shows the pins on the phone, of quick pans those of the last one', async () => {
  for (const level of ['info', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
  const site = (id: number, lon: number): Poi => ({
    id,
    location: {lat: 47, lon},
    filters: {poiType: 'camping'},
  });
  await storeOnPhone([site(1, 9), site(2, 12)]);
  const {shown, panTo, switchTo} = open('OFFLINE');
  panTo(9);
  panTo(12);
  await waitFor(() => expect(shown.current.isLoading).toBe(false));
  const pin = {id: 'poi-2', type: 'camping', location: {lat: 47, lon: 12}};
  expect(shown.current.results).toEqual({markers: [pin]});

  switchTo('ONLINE');
  panTo(9);
  switchTo('OFFLINE');
  expect(shown.current.results).toBeUndefined();
  await waitFor(() => expect(shown.current.results?.markers).toMatchObject([{id: 'poi-1'}]));
});
