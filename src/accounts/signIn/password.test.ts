import * as auth from '@/core/auth';
import {password, start, type App} from './testSignIn';

const requestResetEmail = ({dispatch}: App) => dispatch(auth.resetPassword('ben@tarvio.example'));
const setNewPassword = ({dispatch}: App) => dispatch(auth.newPassword('code', password));
it.each([
  ['reset mail', 'sendPasswordResetEmail', requestResetEmail],
  ['new password', 'confirmPasswordReset', setNewPassword],
] as const)('requests a %s, and rejects with the error of the service', async (_, call, send) => {
  const app = await start();
  await send(app);
  const refusal = {code: 'auth/user-not-found'};
  app.service[call].mockRejectedValueOnce(refusal);
  await expect(send(app)).rejects.toMatchObject({error: refusal});
});
