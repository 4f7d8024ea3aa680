import {inventedJourneys} from '../../../backend/journeys/invented';
import {uuidOf} from '../../../backend/journeys/uuid';
import {createTestBackend} from '../../../backend/testBackend';
import {setUpClients} from '@/api/clients';
import {searchJourneys} from './searchJourneys';

setUpClients();
afterEach(() => jest.restoreAllMocks());

test('splits a search with too many ids for one URL', async () => {
  const {traffic, fetch} = createTestBackend();
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetch);
  const found = inventedJourneys().filter(({isDeleted}) => !isDeleted);
  const unknownIds = Array.from({length: 800}, (_, index) => uuidOf(`gone ${index}`));
  const journeyIds = [found[0].id, ...unknownIds, ...found.slice(1).map(({id}) => id)].join(',');

  const {total, journeys} = await searchJourneys({journeyIds, sortBy: 'newest'}, 'en');
  expect(total).toBe(found.length);
  const days = journeys.map(({createdAt}) => createdAt);
  expect(days).toEqual(days.toSorted().reverse());
  for (const {url} of traffic.requests('getSearch')) expect(url.length).toBeLessThan(16_000);
});
