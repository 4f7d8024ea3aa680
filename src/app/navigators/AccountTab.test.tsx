import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {setItem} from '@/core/storage';
import {getId, getUser} from '@/core/auth';
import * as dialogs from '@/platform/dialogs';
import {openApp} from '../testApp';
import {AccountTab} from './AccountTab';

test('asks for confirmation before a logout that would delete unsent edits', async () => {
  const alert = jest.spyOn(dialogs, 'alert').mockImplementation();
  const {store} = await openApp({rootAccountScreen: AccountTab});
  const edit = {kind: 'activityText', activityId: 'swim', description: 'Cold'};
  const key = `${getId(store.getState())}/journey`;
  await setItem('JOURNEY_EDITS', JSON.stringify([{run: 'earlier', key, edit}]));

  fireEvent.press(await screen.findByText('Log out'));
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(getUser(store.getState())?.isAnonymous).toBe(false);
  alert.mock.lastCall![2]!.at(-1)!.onPress!();
  await waitFor(() => expect(screen.queryByText('Log out')).toBeNull());
  expect(alert).toHaveBeenCalledTimes(1);
});
