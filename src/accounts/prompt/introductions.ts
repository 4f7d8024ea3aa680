import {jwtDecode} from 'jwt-decode';
import {getText, removeText, setText} from '@/core/asyncStore';
import type {SocialCredential} from '@/platform/auth/types';
import {providers} from '@/platform/providers';

/** What Google or Apple tells of somebody. */
export type Introduction = {email: string; socialCredential: SocialCredential};

type Claims = {email?: string; is_private_email?: boolean | 'true' | 'false'};

/** Each asks the traveller. Undefined: they backed out. */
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

/** Apple tells the address only the first time, so it is kept for the others. */
async function getAppleMailAddress({user, email, identityToken}: AppleAnswer) {
  const key = getAppleEmailStorageKey(user);
  if (email) {
    await setText(key, email);
    return email;
  }
  const claims = jwtDecode<Claims>(identityToken);
  // Apple writes this claim as a truth value or as text.
  const isPrivate = String(claims.is_private_email) === 'true';
  return (isPrivate ? await getText(key) : claims.email) ?? '';
}

/** With the account goes Apple's permission, so Apple will tell the address anew. */
export const forgetAppleMailAddress = (user: string) => removeText(getAppleEmailStorageKey(user));

const getAppleEmailStorageKey = (user: string) => `APPLE_EMAIL_${user}`;
