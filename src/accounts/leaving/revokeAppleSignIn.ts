import {log} from '@/core/log';
import {loadAuth} from '@/platform/auth';
import {signInProviders} from '@/platform/signInProviders';

/** Apple requires this when an account is deleted. If it fails, the deletion still goes on. */
export async function revokeAppleSignIn() {
  const auth = await loadAuth();
  const appleId = auth.appleUserId();
  if (!appleId) return;
  const isAuthorized = await signInProviders.isAppleAuthorized(appleId).catch(() => undefined);
  if (isAuthorized === false) log.info('state not authorized');
  if (!isAuthorized) return;
  try {
    const code = await signInProviders.appleAuthorizationCode(appleId);
    if (!code) throw new Error('Apple Revocation failed - no authorizationCode returned');
    await auth.revokeAppleCode(code);
  } catch (error) {
    log.error('Unable to revoke apple sigin token', error);
  }
}
