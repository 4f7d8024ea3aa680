import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {deleteV1Me} from '@/api/apiV2';
import {getId, getUser} from '@/core/auth';
import {updateNetworkState} from '@/core/network/networkSlice';
import {alert} from '@/platform/dialogs';
import {providers} from '@/platform/providers';
import {DeleteUserScreen} from './DeleteUserScreen';
import {openAsAnna} from './menu/testPage';

jest.mock('@/api/apiV2', () => ({deleteV1Me: jest.fn(async () => ({data: {}}))}));

const tick = () => fireEvent.press(screen.getByRole('checkbox'));
const press = () => act(async () => fireEvent.press(screen.getByText('Delete my account')));
beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'info').mockImplementation();
});

test('after the deletion a visitor stands on the tabs', async () => {
  const {store, route} = openAsAnna(DeleteUserScreen);
  await press();
  expect(deleteV1Me).not.toHaveBeenCalled();
  tick();
  await press();
  await waitFor(() => expect(route()?.name).toBe('tabbarNavigator'));
  expect(route()?.params).toEqual({screen: 'rootAccountScreen'});
  expect(getUser(store.getState())?.isAnonymous).toBe(true);
  expect(deleteV1Me).toHaveBeenCalledTimes(1);
  expect(providers.isAppleAuthorized).not.toHaveBeenCalled();
});

test.each([
  ['refused', async () => ({error: {errors: []}})],
  ['not answered', () => Promise.reject(new TypeError('Network request failed'))],
])('a deletion that is %s signs nobody out and can be tried again', async (_, answer) => {
  jest.mocked(deleteV1Me).mockImplementationOnce(answer as never);
  const {store, route} = openAsAnna(DeleteUserScreen);
  tick();
  await press();
  expect(alert).toHaveBeenCalledWith('Account not deleted', expect.any(String));
  expect(getId(store.getState())).toBe('anna');
  expect(route()?.name).toBe('accountScreen');
  await press();
  expect(deleteV1Me).toHaveBeenCalledTimes(2);
});

test('nothing is deleted without a connection, nor for somebody who has not confirmed it', async () => {
  const {store, signIn} = openAsAnna(DeleteUserScreen);
  const connect = (isConnected: boolean) =>
    act(() => void store.dispatch(updateNetworkState({type: 'wifi', isConnected})));
  tick();
  connect(false);
  screen.getByText('You need an internet connection to delete your account.');
  await press();
  connect(true);
  act(() => signIn('ben'));
  await press();
  expect(deleteV1Me).not.toHaveBeenCalled();
});
