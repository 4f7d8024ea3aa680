import {CryptoDigestAlgorithm, digestStringAsync} from 'expo-crypto';
import {random} from '../random';
import type {Providers} from './types';

// In the browser two invented travellers are always at hand. Their tokens have no signature: only our
// own backend takes them.
export const providers: Providers = {
  configureGoogle: () => {},
  google: async () => ({
    idToken: toToken({sub: 'google-gina', email: 'gina@tarvio.example', name: 'Gina'}),
  }),
  apple: async () => {
    const user = 'apple-adam';
    const email = 'adam@tarvio.example';
    const nonce = random.uuid();
    const hashed = await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce);
    return {user, email, nonce, identityToken: toToken({sub: user, email, nonce: hashed})};
  },
};

const toToken = (claims: object) => `${encode({alg: 'none'})}.${encode(claims)}.`;
const encode = (part: object) =>
  btoa(JSON.stringify(part)).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
