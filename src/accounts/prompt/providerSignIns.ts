import {jwtDecode} from 'jwt-decode';
import {getItemorDefault, removeItem, setItem} from '@/core/storage';
import type {SocialCredential} from '@/platform/auth/types';
import {signInProviders} from '@/platform/signInProviders';

/** What Google or Apple returns about a traveller. */
export type ProviderIdentity = {email: string; socialCredential: SocialCredential};

type Claims = {email?: string; is_private_email?: boolean | 'true' | 'false'};

/** Each opens the provider's sign-in. Undefined: the traveller cancelled it. */
export const providerSignIns = {
  google: async (): Promise<ProviderIdentity | undefined> => {
    const result = await signInProviders.google();
    if (!result) return undefined;
    const {email = ''} = jwtDecode<Claims>(result.idToken);
    return {email, socialCredential: {provider: 'google', idToken: result.idToken}};
  },
  apple: async (): Promise<ProviderIdentity | undefined> => {
    const result = await signInProviders.apple();
    if (!result) return undefined;
    const {identityToken: idToken, nonce} = result;
    return {
      email: await getAppleMailAddress(result),
      socialCredential: {provider: 'apple', idToken, nonce},
    };
  },
};

type AppleSignInResult = {user: string; email: string | null; identityToken: string};

/** Apple sends the e-mail address only at the first sign-in, so it is stored for later ones. */
async function getAppleMailAddress({user, email, identityToken}: AppleSignInResult) {
  const key = getAppleEmailStorageKey(user);
  if (email) {
    await setItem(key, email);
    return email;
  }
  const claims = jwtDecode<Claims>(identityToken);
  // Apple sends this claim as a boolean or as a string.
  const isPrivate = String(claims.is_private_email) === 'true';
  return isPrivate ? getItemorDefault(key, '') : (claims.email ?? '');
}

/** For a deleted account. Its Apple sign-in is revoked, so Apple will send the address again. */
export const deleteAppleMailAddress = (user: string) => removeItem(getAppleEmailStorageKey(user));

const getAppleEmailStorageKey = (user: string) => `APPLE_EMAIL_${user}`;
