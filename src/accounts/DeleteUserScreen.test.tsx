import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {getEmail, getUser, login} from '@/core/auth';
import {updateNetworkState} from '@/core/network/networkSlice';
import {alert} from '@/platform/dialogs';
import {signInProviders} from '@/platform/signInProviders';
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
const toggleConfirmation = () => fireEvent.press(screen.getByRole('checkbox'));
const pressDelete = () => fireEvent.press(screen.getByText('Delete my account'));
/** As another browser tab can do. */
const logInAsBen = ({dispatch}: Awaited<ReturnType<typeof open>>['store']) =>
  dispatch(login('email_password', {email: 'ben@tarvio.example', password: 'any'}));

beforeEach(() => jest.mocked(alert).mockClear());

test('opens the account tab with an anonymous user after the deletion', async () => {
  const {store, route, deletions} = await open();
  pressDelete();
  toggleConfirmation();
  pressDelete();
  await waitFor(() => expect(route()?.name).toBe('tabbarNavigator'));
  expect(route()?.params).toEqual({screen: 'rootAccountScreen'});
  expect(getUser(store.getState())?.isAnonymous).toBe(true);
  expect(deletions()).toBe(1);
  expect(signInProviders.isAppleAuthorized).not.toHaveBeenCalled();
});

test('doesn’t log out another user who has signed in during the deletion', async () => {
  const {store, holdBack, route} = await open();
  const answerDeletion = holdBack('deleteV1Me');
  toggleConfirmation();
  pressDelete();
  await logInAsBen(store);
  answerDeletion();
  await waitFor(() => expect(route()?.name).toBe('tabbarNavigator'));
  expect(getUser(store.getState())?.isAnonymous).toBe(false);
});

test.each([
  ['the service rejects the deletion', {status: 403}, 'Account not deleted'],
  ['the response gets lost', {isCutOff: true}, 'Your account may be gone'],
  ['the token is no longer valid', {status: 401}, 'Your account may be gone'],
])('keeps the user logged in and allows a retry if %s', async (_, fault, title) => {
  const {store, setFault, route, deletions} = await open();
  setFault('deleteV1Me', {...fault, times: 1});
  toggleConfirmation();
  pressDelete();
  await waitFor(() => expect(alert).toHaveBeenLastCalledWith(title, expect.any(String)));
  expect(getEmail(store.getState())).toBe('anna@tarvio.example');
  expect(route()?.name).toBe('deleteUserScreen');
  pressDelete();
  await waitFor(() => expect(deletions()).toBe(2));
});

test('deletes nothing while offline or before the current user has confirmed it', async () => {
  const {store, deletions} = await open();
  const setConnected = (isConnected: boolean) =>
    store.dispatch(updateNetworkState({type: 'wifi', isConnected}));
  toggleConfirmation();
  setConnected(false);
  await screen.findByText('You need an internet connection to delete your account.');
  pressDelete();
  setConnected(true);
  await logInAsBen(store);
  await waitFor(() => expect(screen.getByRole('checkbox')).not.toBeChecked());
  pressDelete();
  expect(deletions()).toBe(0);
});
