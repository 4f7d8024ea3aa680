import {log} from '@/core/log';
import {loadAuth} from '@/platform/auth';
import {providers} from '@/platform/providers';

/** Apple requires this when an account is deleted. If it fails, the deletion still goes on. */
export async function revokeAppleSignIn() {
  const auth = await loadAuth();
  const appleId = auth.appleId();
  if (!appleId) return;
  const isAuthorized = await providers.isAppleAuthorized(appleId).catch(() => undefined);
  if (isAuthorized === false) log.info('state not authorized');
  if (!isAuthorized) return;
  try {
    const code = await providers.appleAuthorizationCode(appleId);
    if (!code) throw new Error('Apple Revocation failed - no authorizationCode returned');
    await auth.revokeAppleCode(code);
  } catch (error) {
    log.error('Unable to revoke apple sigin token', error);
  }
}
