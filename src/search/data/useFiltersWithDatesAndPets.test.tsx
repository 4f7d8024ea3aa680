import {waitFor} from '@testing-library/react-native';
import type {Poi} from '@/api/apiV1/types.gen';
import {useBookingSettings} from '@/bookings/BookingSettingsContext';
import {testHook} from '@/core/store/testHook';
import {storeTestCountry} from '@/offline/testCountry';
import {useSearchResultsList} from '../results/useSearchResultsList';
import {reducer as filters} from '../filtersSlice';
import {reducer as search} from '../searchSlice';
import {searchWorkflow} from '../searchWorkflow';
import {useSearchResultsMap} from '../useSearchResultsMap';
import {useTripPlannerData, useTripPlannerFilters} from '../useTripPlannerSearch';

jest.mock('@/bookings/BookingSettingsContext', () => ({useBookingSettings: jest.fn()}));
jest.mock('@/core/remoteFlags', () => ({useShowMicroCampings: () => false}));

const site = (id: number, startDate: string, endDate: string, properties: string[]): Poi => ({
  id,
  sitecode: id,
  location: {lat: 49.8, lon: 6},
  filters: {poiType: 'camping', properties},
  prices: [
    {
      startDate: `1970-${startDate}`,
      endDate: `1970-${endDate}`,
      totalPrice: 20,
      currency: 'EUR',
    },
  ],
});
const region = {latitude: 49.8, longitude: 6, latitudeDelta: 1, longitudeDelta: 1};
const area = {latitude: 49.8, longitude: 6, distance: '50km'};

it('excludes offline sites that are closed on the applied dates or do not allow dogs', async () => {
  for (const level of ['info', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
  jest.mocked(useBookingSettings).mockReturnValue({
    appliedTravelData: true,
    query: {startDate: '2027-12-27', endDate: '2027-12-29', adults: 2, children: 0, pets: 1},
  } as ReturnType<typeof useBookingSettings>);
  await storeTestCountry([
    site(1, '01-01', '12-31', ['amenity.dogsAllowed']),
    site(2, '04-01', '09-30', ['amenity.dogsAllowed']),
    site(3, '01-01', '12-31', []),
  ]);
  const {setNetworkMode, show} = testHook([filters, search], {searchWorkflow}, () => ({
    pins: useSearchResultsMap(region).results?.markers?.map(({id}) => id),
    count: useSearchResultsList({locationSearchParams: area, limit: 0}).results?.total?.value,
    alongTrip: useTripPlannerData(useTripPlannerFilters([]).fixedFilters, {}).suggestions,
  }));
  setNetworkMode('OFFLINE');
  const found = show();
  // Includes everything that the site's pin and card show.
  const whole = {id: 'poi-1', poiType: 'camping', filters: {prices: [{price: 20}]}};
  await waitFor(() =>
    expect(found.current).toMatchObject({pins: ['poi-1'], count: 1, alongTrip: [whole]}),
  );
});
