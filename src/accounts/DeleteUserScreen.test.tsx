import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {getEmail, getUser, login} from '@/core/auth';
import {updateNetworkState} from '@/core/network/networkSlice';
import {alert} from '@/platform/dialogs';
import {providers} from '@/platform/providers';
import {DeleteUserScreen} from './DeleteUserScreen';

const open = async () => {
  const app = await openApp({tabbarNavigator: () => null, deleteUserScreen: DeleteUserScreen});
  app.navigation.navigate('deleteUserScreen');
  await screen.findByText('Delete my account');
  return {
    ...app,
    route: () => app.navigation.getCurrentRoute(),
    deletions: () => app.requests('deleteV1Me').length,
  };
};
const tick = () => fireEvent.press(screen.getByRole('checkbox'));
const press = () => fireEvent.press(screen.getByText('Delete my account'));

beforeEach(() => jest.mocked(alert).mockClear());

test('after the deletion a visitor stands on the tabs', async () => {
  const {store, route, deletions} = await open();
  press();
  tick();
  press();
  await waitFor(() => expect(route()?.name).toBe('tabbarNavigator'));
  expect(route()?.params).toEqual({screen: 'rootAccountScreen'});
  expect(getUser(store.getState())?.isAnonymous).toBe(true);
  expect(deletions()).toBe(1);
  expect(providers.isAppleAuthorized).not.toHaveBeenCalled();
});

test.each([
  ['refused', {status: 403}, 'Account not deleted'],
  ['not answered', {isCutOff: true}, 'Your account may be gone'],
  ['asked for by a stranger', {status: 401}, 'Your account may be gone'],
])('a deletion that is %s signs nobody out and can be tried again', async (_, fault, title) => {
  const {store, disturb, route, deletions} = await open();
  disturb('deleteV1Me', {...fault, times: 1});
  tick();
  press();
  await waitFor(() => expect(alert).toHaveBeenLastCalledWith(title, expect.any(String)));
  expect(getEmail(store.getState())).toBe('anna@tarvio.example');
  expect(route()?.name).toBe('deleteUserScreen');
  press();
  await waitFor(() => expect(deletions()).toBe(2));
});

test('nothing is deleted without a connection, nor for somebody who has not confirmed it', async () => {
  const {store, deletions} = await open();
  const connect = (isConnected: boolean) =>
    store.dispatch(updateNetworkState({type: 'wifi', isConnected}));
  tick();
  connect(false);
  await screen.findByText('You need an internet connection to delete your account.');
  press();
  connect(true);
  await store.dispatch(login('email_password', {email: 'ben@tarvio.example', password: 'any'}));
  await waitFor(() => expect(screen.getByRole('checkbox')).not.toBeChecked());
  press();
  expect(deletions()).toBe(0);
});
