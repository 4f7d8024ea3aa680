import {waitFor} from '@testing-library/react-native';
import {testHook} from '@/core/store/testHook';
import {world} from '../../../backend/world/world';
import {reducer as affiliates, useAffiliateByPoiID} from './affiliates';
import {affiliatesWorkflow} from './affiliatesWorkflow';
import {startTestServer} from '../../../backend/testServer';

it('loads the record of a site from a partner, and returns an error if there is none', async () => {
  const service = await startTestServer();
  const listed = world.sites.find(({bookingSystem}) => bookingSystem === 'CAMPSPACE')!;
  const other = world.sites.find(({bookingSystem}) => bookingSystem === 'NONE')!;
  const {show} = testHook([affiliates], {affiliatesWorkflow}, () =>
    [listed, other].map(({id}) => useAffiliateByPoiID(id)),
  );
  const shown = show();
  await waitFor(() => expect(shown.current[0][0]).toMatchObject({name: listed.name}));
  await waitFor(() => expect(shown.current[1][2]).toBeDefined());
  expect(shown.current[1][0]).toBeUndefined();
  service.close();
});
