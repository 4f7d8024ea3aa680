import {existsSync, mkdtempSync, rmSync, statSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {waitFor} from '@testing-library/react-native';
import {createSignIn} from './signIn/signIn';
import {createState} from './state';

const folder = mkdtempSync(join(tmpdir(), 'tarvio-state-'));
const file = join(folder, 'deeper', 'state.json');
afterAll(() => rmSync(folder, {recursive: true}));

it('keeps the data and the sign-ins after a restart', async () => {
  const state = createState(file);
  const signIn = createSignIn(state);
  const {localId} = signIn.addAccount({email: 'anna@example.com', password: 'secret1'});
  const token = signIn.idToken({uid: localId, provider: 'password'});
  const lists = state.collection<{name: string}>('lists');
  lists.set('l1', {name: 'Coast'}).set('l2', {name: 'Alps'}).delete('l1');
  await waitFor(() => expect(existsSync(file)).toBe(true));

  const restarted = createState(file);
  expect([...restarted.collection('lists')]).toEqual([['l2', {name: 'Alps'}]]);
  expect(createSignIn(restarted).verify(token)?.sub).toBe(localId);
  expect(createSignIn(restarted).findByEmail('anna@example.com')).toMatchObject({localId});
  // Only the owner may read the file, because it contains the key that signs tokens.
  expect(statSync(file).mode & 0o077).toBe(0);
});
