import {jwtDecode} from 'jwt-decode';
import {getText, removeText, setText} from '@/core/asyncStore';
import type {SocialCredential} from '@/platform/auth/types';
import {providers} from '@/platform/providers';

/** What Google or Apple returns about a traveller. */
export type Introduction = {email: string; socialCredential: SocialCredential};

type Claims = {email?: string; is_private_email?: boolean | 'true' | 'false'};

/** Each opens the provider's sign-in. Undefined: the traveller cancelled it. */
export const introductions = {
  google: async (): Promise<Introduction | undefined> => {
    const answer = await providers.google();
    if (!answer) return undefined;
    const {email = ''} = jwtDecode<Claims>(answer.idToken);
    return {email, socialCredential: {provider: 'google', idToken: answer.idToken}};
  },
  apple: async (): Promise<Introduction | undefined> => {
    const answer = await providers.apple();
    if (!answer) return undefined;
    const {identityToken: idToken, nonce} = answer;
    return {
      email: await getAppleMailAddress(answer),
      socialCredential: {provider: 'apple', idToken, nonce},
    };
  },
};

type AppleAnswer = {user: string; email: string | null; identityToken: string};

/** Apple sends the e-mail address only at the first sign-in, so it is stored for later ones. */
async function getAppleMailAddress({user, email, identityToken}: AppleAnswer) {
  const key = getAppleEmailStorageKey(user);
  if (email) {
    await setText(key, email);
    return email;
  }
  const claims = jwtDecode<Claims>(identityToken);
  // Apple sends this claim as a boolean or as a string.
  const isPrivate = String(claims.is_private_email) === 'true';
  return (isPrivate ? await getText(key) : claims.email) ?? '';
}

/** For a deleted account. Its Apple sign-in is revoked, so Apple will send the address again. */
export const forgetAppleMailAddress = (user: string) => removeText(getAppleEmailStorageKey(user));

const getAppleEmailStorageKey = (user: string) => `APPLE_EMAIL_${user}`;
