import {GoogleSignin, type SignInResponse} from '@react-native-google-signin/google-signin';
import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  refreshAsync,
  signInAsync,
} from 'expo-apple-authentication';
import {CryptoDigestAlgorithm, digestStringAsync} from 'expo-crypto';
import {Platform} from 'react-native';
import {random} from '../random';
import type {SignInProviders} from './types';

export const signInProviders: SignInProviders = {
  configureGoogle(webClientId) {
    // Not on iPhones, which sign in with Apple. There the library would fail, because the app lacks
    // Google's configuration file.
    if (Platform.OS === 'android') GoogleSignin.configure({webClientId});
  },
  google: async () => {
    await GoogleSignin.hasPlayServices();
    // Otherwise the library takes the last account again without showing its picker.
    await GoogleSignin.signOut();
    const result: unknown = await GoogleSignin.signIn();
    const {data} = result as SignInResponse;
    if (!data) return undefined;
    if (!data.idToken) throw new Error('Google returned no token');
    return {idToken: data.idToken};
  },
  apple: async () => {
    const nonce = random.uuid();
    const hashed = await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce);
    const {FULL_NAME, EMAIL} = AppleAuthenticationScope;
    try {
      const person = await signInAsync({requestedScopes: [FULL_NAME, EMAIL], nonce: hashed});
      if (!person.identityToken) throw new Error('Apple returned no token');
      return {...person, identityToken: person.identityToken, nonce};
    } catch (error) {
      if ((error as {code?: string}).code === 'ERR_REQUEST_CANCELED') return undefined;
      throw error;
    }
  },
  isAppleAuthorized: async (user) =>
    (await getCredentialStateAsync(user)) === AppleAuthenticationCredentialState.AUTHORIZED,
  appleAuthorizationCode: async (user) =>
    (await refreshAsync({user})).authorizationCode ?? undefined,
};
