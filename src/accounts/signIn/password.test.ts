import * as auth from '@/core/auth';
import {password, start, type App} from './testSignIn';

const forgotten = ({dispatch}: App) => dispatch(auth.resetPassword('ben@tarvio.example'));
const chosen = ({dispatch}: App) => dispatch(auth.newPassword('code', password));
it.each([
  ['reset mail', 'sendPasswordResetEmail', forgotten],
  ['new password', 'confirmPasswordReset', chosen],
] as const)('asks for a %s, and tells why it is refused', async (_, call, ask) => {
  const app = await start();
  await ask(app);
  const refusal = {code: 'auth/user-not-found'};
  app.service[call].mockRejectedValueOnce(refusal);
  await expect(ask(app)).rejects.toMatchObject({error: refusal});
});
