import {waitFor} from '@testing-library/react-native';
import {openScreen} from '@/core/store/testScreen';
import {world} from '../../backend/world/world';
import {reducer as affiliates, useAffiliateByPoiID} from './affiliates';
import {affiliatesWorkflow} from './affiliatesWorkflow';
import {startService} from '../../backend/testService';

it('finds how a partner lists a site, and tells when none does', async () => {
  const service = await startService();
  const listed = world.sites.find(({bookingSystem}) => bookingSystem === 'CAMPSPACE')!;
  const other = world.sites.find(({bookingSystem}) => bookingSystem === 'NONE')!;
  const {show} = openScreen([affiliates], {affiliatesWorkflow}, () =>
    [listed, other].map(({id}) => useAffiliateByPoiID(id)),
  );
  const shown = show();
  await waitFor(() => expect(shown.current[0][0]).toMatchObject({name: listed.name}));
  await waitFor(() => expect(shown.current[1][2]).toBeDefined());
  expect(shown.current[1][0]).toBeUndefined();
  service.close();
});
