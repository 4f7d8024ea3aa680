import {waitFor} from '@testing-library/react-native';
import {client} from '@/api/search/client.gen';
import {log} from '@/core/log';
import {testHook} from '@/core/store/testHook';
import {getPoiById} from '@/offline/getPoiById';
import {createTestBackend} from '../../../backend/testBackend';
import {world} from '../../../backend/world/world';
import {useSearchPoiPreview} from './useSearchPoiPreview';

jest.mock('@/offline/getPoiById', () => ({getPoiById: jest.fn()}));

const site = world.sites.find(({prices}) => prices.length > 0)!;
const poiId = `poi-${site.id}`;
const onPhone = {
  id: site.id,
  name: 'From the phone',
  filters: {numberOfReviews: 3},
  prices: [{startDate: '2027-01-01', endDate: '2027-12-31', totalPrice: 12, currency: 'CHF'}],
};

const {fetch, traffic} = createTestBackend();
beforeAll(() => {
  client.setConfig({baseUrl: 'http://mock-backend/services/search', fetch});
});

it('loads the site from the search service online, and from the phone offline', async () => {
  jest.mocked(getPoiById).mockResolvedValue(onPhone);
  const {setNetworkMode, show} = testHook([], {}, () => useSearchPoiPreview({poiId}));
  const shown = show();
  expect(shown.current).toEqual({location: undefined, isLoading: false, error: undefined});

  setNetworkMode('ONLINE');
  expect(shown.current.isLoading).toBe(true);
  await waitFor(() =>
    expect(shown.current.location).toMatchObject({
      poiId,
      title: site.name,
      isBookable: expect.any(Boolean),
    }),
  );
  expect(shown.current.location?.prices).toHaveLength(site.prices.length);

  setNetworkMode('OFFLINE');
  await waitFor(() =>
    expect(shown.current.location).toMatchObject({
      poiId: site.id,
      title: 'From the phone',
      numberOfReviews: 3,
      prices: [{dateFrom: '2027-01-01', dateTo: '2027-12-31', price: 12, currency: 'CHF'}],
    }),
  );
});

it('also returns a site that comes without prices', async () => {
  const body = {id: 'poi-3', title: 'Free meadow', filters: {}};
  traffic.setFault('getSearchResultsPreview', {body, times: 1});
  const {setNetworkMode, show} = testHook([], {}, () => useSearchPoiPreview({poiId: 'poi-3'}));
  setNetworkMode('ONLINE');
  const shown = show();
  await waitFor(() =>
    expect(shown.current.location).toMatchObject({title: 'Free meadow', prices: []}),
  );
});

it.each([
  ['the search service', 'ONLINE', 'poi-1'],
  ['the phone', 'OFFLINE', 'poi-2'],
] as const)('returns an error if %s does not have the site', async (_, mode, missing) => {
  jest.spyOn(log, 'error').mockReturnValue();
  jest.mocked(getPoiById).mockResolvedValue({});
  const {setNetworkMode, show} = testHook([], {}, () => useSearchPoiPreview({poiId: missing}));
  setNetworkMode(mode);
  const shown = show();
  await waitFor(() => expect(shown.current.error).toBeInstanceOf(Error));
  expect(shown.current).toMatchObject({location: undefined, isLoading: false});
});
