import {CryptoDigestAlgorithm, digestStringAsync} from 'expo-crypto';
import {random} from '../random';
import {chooseAccount} from './chooseAccount';
import type {SignInProviders} from './types';

export const signInProviders: SignInProviders = {
  configureGoogle: () => {},
  google: () => chooseAccount('google'),
  apple: async () => {
    const nonce = random.uuid();
    const hashed = await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce);
    const result = await chooseAccount<AppleResult>('apple', hashed);
    return result && {...result, nonce};
  },
  isAppleAuthorized: async () => false,
  appleAuthorizationCode: async () => undefined,
};

type AppleResult = {user: string; email: string | null; identityToken: string};
