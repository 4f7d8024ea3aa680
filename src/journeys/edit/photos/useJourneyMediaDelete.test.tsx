import {act, waitFor} from '@testing-library/react-native';
import {inventedJourneys} from '../../../../backend/journeys/invented';
import {createTestBackend} from '../../../../backend/testBackend';
import {setUpClients} from '@/api/clients';
import {testHook} from '@/core/store/testHook';
import {toast} from '@/ui/toast';
import {useGetJourneyById} from '../../data/useGetJourneyById';
import {useJourneyMediaDelete} from './useJourneyMediaDelete';

setUpClients();
const operation = 'deleteV1JourneysByIdMediaByMediaId';

test.each([
  ['no error if the photo was deleted although the response got lost', {isCutOff: true}, 0, 1],
  ['an error if the photo is still there', {status: 500}, 1, 0],
])('shows %s', async (_, fault, toastCount, deletedCount) => {
  jest.spyOn(console, 'error').mockImplementation();
  const showToast = jest.spyOn(toast, 'show').mockClear();
  const {traffic, fetch, authHeadersOf} = createTestBackend();
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetch);
  const {id, userId} = inventedJourneys().find(({by}) => !by)!;
  const {signIn, show} = testHook([], {}, () => {
    const {journey} = useGetJourneyById(id);
    const photos = journey?.destinations?.flatMap((destination) => destination.photos ?? []);
    return {photos, ...useJourneyMediaDelete(id)};
  });
  signIn(userId, authHeadersOf(userId).Authorization.split(' ')[1]);
  const shown = show();
  await waitFor(() => expect(shown.current.photos).toBeDefined());
  const photos = shown.current.photos!;

  traffic.setFault(operation, {...fault, times: 1});
  await act(() => shown.current.deleteMedia(photos[0].id!));
  expect(showToast).toHaveBeenCalledTimes(toastCount);
  expect(shown.current.photos).toEqual(photos.slice(deletedCount));
});
